interface Profile {
  university?: string
  /** Scenes, by their motif and number. */
  photos?: [motif: string, number: number][]
  /** Told to everybody: these two show their relationship. */
  partner?: string
  /** Other parishes beside the one at home. */
  parishes?: string[]
  /** Link buttons, and the site that each leads to. */
  links?: Record<string, string>
  hides?: 'age' | 'distance'
}

/** What some people tell of themselves beside the lines in which they stand among the others. */
export const profiles: Record<string, Profile> = {
  maria: {
    university: 'University of the Missions, School of Nursing',
    photos: [
      ['table', 17],
      ['sharing', 1],
      ['candles', 17],
      ['lake', 51],
      ['friends', 52],
    ],
    parishes: ['holy-family', 'st-clare'],
    links: { 'Order a soup': 'santos-soups', 'Help on Friday': 'soup-kitchen' },
  },
  hannah: {
    university: 'Gulf Coast Institute of Art',
    photos: [
      ['dove', 5],
      ['rose', 53],
      ['garden', 54],
      ['lake', 55],
      ['summit', 56],
      ['town', 57],
      ['fields', 58],
      ['shore', 59],
      ['mission', 60],
    ],
    links: { 'See my weddings': 'kowalski-photo' },
  },
  michael: { university: 'Texas Hill College', photos: [['court', 6]], partner: 'ngozi', hides: 'distance' },
  ngozi: { university: 'Lagos School of Midwifery', partner: 'michael' },
  bartholomew: {
    university: 'Pontifical Athenaeum of St. Anselm and of All the Holy Doctors of the Church',
    photos: [
      ['cathedral', 61],
      ['book', 62],
    ],
    parishes: ['st-brigid', 'holy-family', 'st-clare', 'san-jose-mill'],
    links: {
      'Letters to parishes without a priest, in three languages': 'st-brigid',
      'Sunday readings': 'st-clare',
    },
  },
  claire: { photos: [['garden', 63]], partner: 'noah', hides: 'age' },
  noah: { photos: [['coffee', 2]], partner: 'claire', links: { 'Buy a bag of beans': 'fischer-coffee' } },
  lucia: {
    university: 'Universidad de Sevilla',
    photos: [
      ['choir', 10],
      ['rose', 29],
    ],
    partner: 'mateo',
  },
  mateo: { university: 'Escuela de Artes de Sevilla', photos: [['basilica', 5]], partner: 'lucia' },
  angelica: {
    university: 'Pamantasan ng Lungsod, College of Architecture and Fine Arts',
    photos: [['lanterns', 64]],
  },
}
