import { categoryLook } from './categoryLook'

test('a category looks the same in each language', () => {
  const looks = ['Business Services', 'Servicios comerciales', 'Mga Serbisyo ng Negosyo'].map(category_name =>
    categoryLook({ category_slug: 'business_services', category_name }),
  )
  expect(new Set(looks.map(look => JSON.stringify(look))).size).toBe(1)
})
