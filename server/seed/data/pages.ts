import type { Town } from './people'

export interface SeedPage {
  id: string
  name: string
  town: Town
  /** Motif and number of its picture. */
  look: [motif: string, number: number]
  about: string
  by: string
  badge?: 1 | 2
  category?: string
  /** 1 open to all, 2 by invitation, 3 asks for approval. */
  privacy?: 1 | 2 | 3
  /** 1 a company, 2 a service. */
  type?: 1 | 2
  /** Days from now, hour of the day and length in hours. */
  when?: [days: number, hour: number, hours: number]
  /** An event for its guests alone. */
  isPrivate?: true
  /** The page that an event or a group belongs to. */
  of?: string
  coAdmins?: string[]
  /** Who belongs to it, when that is not left to chance. */
  members?: string[]
  /** A parish that nobody has looked at yet. */
  isNew?: true
  /** Who may post, when it is not every member. */
  writers?: 'verified' | 'admins'
}

// biome-ignore format: a page is read in two lines
export const parishes: SeedPage[] = [
  { id: 'st-brigid', name: 'St. Brigid', town: 'sanAntonio', look: ['chapel', 1], by: 'thomas', badge: 2, coAdmins: ['luis', 'maria'],
    about: 'A red-roofed church, a big kitchen and a door that sticks a little. Come in anyway.' },
  { id: 'holy-family', name: 'Holy Family', town: 'sanAntonio', look: ['mission', 2], by: 'luis', badge: 2, writers: 'verified',
    about: 'Mass in English and Spanish under the old bell wall.' },
  { id: 'st-clare', name: 'St. Clare by the River', town: 'sanAntonio', look: ['cathedral', 3], by: 'agnes', badge: 1, coAdmins: ['emily'], writers: 'admins',
    about: 'Quiet prayer in the city, every day from six in the morning.' },
  { id: 'st-columba', name: 'St. Columba at the Harbour', town: 'galway', look: ['mountain', 4], by: 'ciaran', badge: 1,
    about: 'Sailors, students and everyone whom the rain chased inside.' },
  { id: 'good-shepherd', name: 'El Buen Pastor', town: 'sevilla', look: ['basilica', 5], by: 'mateo', badge: 2, coAdmins: ['lucia'],
    about: 'Una comunidad alegre junto al río, con coro, comedor y patio de naranjos.' },
  { id: 'san-martin', name: 'San Martín', town: 'guadalajara', look: ['mission', 6], by: 'andres', badge: 2,
    about: 'Catequesis, despensa solidaria y la mejor kermés del barrio.' },
  { id: 'la-montana', name: 'Nuestra Señora de la Montaña', town: 'bogota', look: ['mountain', 7], by: 'teresa', badge: 1,
    about: 'Se llega subiendo. Vale la pena cada escalón.' },
  { id: 'sto-nino', name: 'Sto. Niño sa Baybayon', town: 'cebu', look: ['mission', 8], by: 'jun', badge: 2,
    about: 'Maliit na simbahan sa tabing-dagat. Tsinelas lang, ayos na.' },
  { id: 'san-isidro', name: 'San Isidro Labrador', town: 'quezon', look: ['cathedral', 9], by: 'paolo', badge: 2, coAdmins: ['liza'],
    about: 'Isang malaking pamilya sa gitna ng siyudad.' },
  { id: 'st-monica', name: 'St. Monica', town: 'lagos', look: ['cathedral', 11], by: 'chidi', badge: 1,
    about: 'Two hours of singing, one of them planned.' },
  { id: 'st-thomas', name: 'St. Thomas by the Backwater', town: 'kochi', look: ['basilica', 10], by: 'kurian', badge: 1,
    about: 'Three chapels, one boat, many cups of tea.' },
  { id: 'san-jose-mill', name: 'San José at the Old Mill', town: 'sanAntonio', look: ['chapel', 12], by: 'maria', members: ['ben', 'claire', 'walter'],
    about: 'Forty chairs, one stove, soup after Mass.' },
  { id: 'all-saints', name: 'Chapel of All Saints and of Those Whom Nobody Remembers', town: 'sanAntonio', look: ['mountain', 13], by: 'maria', members: [], isNew: true,
    about: 'We meet in a garage for now.' },
]

// biome-ignore format: a page is read in two lines
export const groups: SeedPage[] = [
  { id: 'soup-kitchen', name: 'Soup Kitchen Helpers', town: 'sanAntonio', look: ['sharing', 1], by: 'maria', badge: 1, category: 'Service', of: 'st-brigid', coAdmins: ['hannah'],
    about: 'We cook on Tuesdays and Thursdays. No skill needed, aprons provided.' },
  { id: 'young-adults', name: 'Young Adults San Antonio', town: 'sanAntonio', look: ['friends', 2], by: 'ben', badge: 1, category: 'Young adults',
    about: 'Friends in their twenties and thirties: faith, hikes and far too many tacos.' },
  { id: 'brigid-choir', name: 'St. Brigid Choir', town: 'sanAntonio', look: ['choir', 3], by: 'ruth', category: 'Music', of: 'st-brigid', privacy: 3, writers: 'verified',
    about: 'Rehearsal on Wednesdays at seven. Tenors, we beg you.' },
  { id: 'dawn-rosary', name: 'Rosary at Dawn', town: 'sanAntonio', look: ['candles', 4], by: 'agnes', category: 'Prayer', of: 'st-clare', writers: 'admins',
    about: 'Twenty quiet minutes before the day begins, in the chapel or from your kitchen.' },
  { id: 'bible-coffee', name: 'Bible and Coffee', town: 'sanAntonio', look: ['book', 5], by: 'noah', category: 'Bible study',
    about: 'One chapter, one cup, no wrong questions.' },
  { id: 'hoops', name: 'Saturday Hoops', town: 'sanAntonio', look: ['court', 6], by: 'michael', category: 'Sports',
    about: 'Basketball for all ages behind the parish hall. We pray first, then we foul.' },
  { id: 'mothers', name: 'Mothers’ Morning', town: 'sanAntonio', look: ['garden', 7], by: 'claire', category: 'Families', privacy: 3,
    about: 'Children welcome, noise expected, tea still warm.' },
  { id: 'council', name: 'St. Brigid Council', town: 'sanAntonio', look: ['windows', 8], by: 'thomas', category: 'Parish life', of: 'st-brigid', privacy: 2, members: ['luis', 'ruth', 'samuel', 'patrick', 'claire'],
    about: 'Where the roof, the budget and the coffee machine are discussed.' },
  { id: 'night-shift', name: 'Night Shift Prayers', town: 'sanAntonio', look: ['candles', 17], by: 'agnes', category: 'Prayer', privacy: 2, coAdmins: ['maria'], members: ['isabel', 'hannah', 'ngozi', 'grace'],
    about: 'For those who work while others sleep. What is said here stays here.' },
  { id: 'jigsaw', name: 'The Confraternity of the Perpetually Unfinished Jigsaw Puzzle', town: 'sanAntonio', look: ['windows', 18], by: 'walter', category: 'Crafts', of: 'st-brigid', members: [],
    about: 'Five thousand pieces of sky.' },
  { id: 'first-aid', name: 'First Aid for Parish Halls', town: 'sanAntonio', look: ['coffee', 33], by: 'maria', category: 'Service', privacy: 3, members: ['isabel', 'ben', 'hannah'],
    about: 'Plasters, calm voices and the phone number that matters. Two evenings, then you are ready.' },
  { id: 'bread-run', name: 'Sunday Bread Run', town: 'sanAntonio', look: ['shop', 34], by: 'grace', category: 'Service', of: 'st-brigid',
    about: 'We carry what the bakeries did not sell to those who can use it.' },
  { id: 'trail-runners', name: 'Slow Trail Runners', town: 'sanAntonio', look: ['fields', 35], by: 'isabel', category: 'Sports',
    about: 'Nobody is left behind, because nobody is fast.' },
  { id: 'new-parents', name: 'New Parents, Little Sleep', town: 'sanAntonio', look: ['town', 36], by: 'daniel', category: 'Families',
    about: 'Bring the baby, the questions and the cold coffee.' },
  { id: 'psalms', name: 'Psalms Out Loud', town: 'sanAntonio', look: ['book', 37], by: 'luis', category: 'Bible study', of: 'holy-family',
    about: 'We read one psalm together, three times, in two languages.' },
  { id: 'mission-walk', name: 'Five Missions Walk', town: 'sanAntonio', look: ['mission', 38], by: 'patrick', category: 'Pilgrimage',
    about: 'Ten miles along the river, a prayer at each church, tacos at the last one.' },
  { id: 'quilts', name: 'Quilts for the Maternity Ward', town: 'sanAntonio', look: ['rose', 39], by: 'ruth', category: 'Crafts', writers: 'verified',
    about: 'Small squares, small stitches, small people.' },
  { id: 'island-pilgrims', name: 'Island Pilgrims', town: 'galway', look: ['summit', 9], by: 'ciaran', category: 'Pilgrimage',
    about: 'Old paths, wet boots, good company.' },
  { id: 'coro-pastor', name: 'Coro del Buen Pastor', town: 'sevilla', look: ['choir', 10], by: 'lucia', category: 'Music', of: 'good-shepherd',
    about: 'Ensayamos los jueves. Si cantas en la ducha, ya tienes experiencia.' },
  { id: 'cocina', name: 'Cocina Solidaria', town: 'sevilla', look: ['table', 11], by: 'carmen', category: 'Service', of: 'good-shepherd',
    about: 'Cocinamos para quien lo necesita y comemos todos juntos.' },
  { id: 'jovenes', name: 'Jóvenes de San Martín', town: 'guadalajara', look: ['friends', 12], by: 'sofia', badge: 1, category: 'Young adults', of: 'san-martin',
    about: 'Fe, música y ganas de ayudar.' },
  { id: 'caminantes', name: 'Caminantes de la Montaña', town: 'bogota', look: ['lake', 13], by: 'valentina', category: 'Pilgrimage',
    about: 'Caminamos el primer sábado de cada mes.' },
  { id: 'kabataan', name: 'Kabataan ng San Isidro', town: 'quezon', look: ['friends', 14], by: 'liza', badge: 1, category: 'Young adults', of: 'san-isidro',
    about: 'Kantahan, kulitan, at paglilingkod.' },
  { id: 'parol', name: 'Parol at Pasko', town: 'quezon', look: ['lanterns', 15], by: 'noel', category: 'Crafts',
    about: 'Gumagawa kami ng parol para sa buong barangay.' },
]

// biome-ignore format: a page is read in two lines
export const businesses: SeedPage[] = [
  { id: 'corner-bakery', name: 'Corner Bakery by Grace', town: 'sanAntonio', look: ['shop', 1], by: 'grace', type: 1, badge: 1, category: 'Food',
    about: 'Sourdough, cinnamon rolls and the altar bread for three parishes.' },
  { id: 'fischer-coffee', name: 'Fischer Coffee Roasters', town: 'sanAntonio', look: ['coffee', 2], by: 'noah', type: 1, category: 'Food',
    about: 'Small batches, fair prices for growers, free refills on Sundays.' },
  { id: 'santos-soups', name: 'Santos Soups to Go', town: 'sanAntonio', look: ['table', 17], by: 'maria', type: 1, category: 'Food',
    about: 'Soup by the litre, every Friday from four. Bring your own jar.' },
  { id: 'bloom', name: 'Bloom & Vine', town: 'sanAntonio', look: ['garden', 3], by: 'emily', type: 1, category: 'Flowers',
    about: 'Flowers for weddings, altars and ordinary Tuesdays.' },
  { id: 'ortiz-auto', name: 'Ortiz Auto Repair', town: 'sanAntonio', look: ['workshop', 4], by: 'samuel', type: 2, badge: 1, category: 'Repairs',
    about: 'Honest repairs since 1998. Parish vans at cost.' },
  { id: 'kowalski-photo', name: 'Kowalski Photography', town: 'sanAntonio', look: ['dove', 5], by: 'hannah', type: 2, category: 'Photography', privacy: 3,
    about: 'Weddings, baptisms and families that can’t stand still.' },
  { id: 'reyes-tables', name: 'Reyes Fine Tables', town: 'sanAntonio', look: ['workshop', 6], by: 'daniel', type: 1, category: 'Crafts',
    about: 'Oak and mesquite tables made for large families.' },
  { id: 'hughes-garden', name: 'Hughes Garden Care', town: 'sanAntonio', look: ['garden', 7], by: 'walter', type: 2, category: 'Home',
    about: 'Pruning, planting and plenty of advice.' },
  { id: 'herrera-ledgers', name: 'Herrera Bookkeeping', town: 'sanAntonio', look: ['windows', 40], by: 'luis', type: 2, category: 'Advice',
    about: 'Tax returns for families and parishes. Shoeboxes welcome.' },
  { id: 'okafor-maths', name: 'Fractions after School', town: 'sanAntonio', look: ['book', 41], by: 'michael', type: 2, badge: 1, category: 'Lessons',
    about: 'Maths for those who have given up on it. It has not given up on you.' },
  { id: 'oleary-pianos', name: 'O’Leary Pianos and Bells', town: 'sanAntonio', look: ['choir', 42], by: 'patrick', type: 2, category: 'Music',
    about: 'Tuned by ear, by hand and with a little patience.' },
  { id: 'thompson-words', name: 'Thompson Translations', town: 'sanAntonio', look: ['dove', 43], by: 'claire', type: 2, category: 'Advice', privacy: 2,
    about: 'English, French and the language of forms.' },
  { id: 'river-bikes', name: 'River Bikes', town: 'sanAntonio', look: ['lake', 44], by: 'isabel', type: 1, category: 'Travel',
    about: 'Bicycles for a day, a week or the whole way to the coast.' },
  { id: 'harp-lessons', name: 'Brennan Harp Lessons', town: 'galway', look: ['book', 8], by: 'aoife', type: 2, category: 'Music',
    about: 'Lessons by the fire or online. Beginners most welcome.' },
  { id: 'island-ferry', name: 'Walsh Island Ferry', town: 'galway', look: ['lake', 9], by: 'ciaran', type: 1, category: 'Travel',
    about: 'Three crossings a day, weather and prayers permitting.' },
  { id: 'eze-solar', name: 'Eze Solar', town: 'lagos', look: ['town', 10], by: 'chidi', type: 1, badge: 1, category: 'Energy', writers: 'admins',
    about: 'Light for homes, clinics and parish halls.' },
  { id: 'retablos', name: 'Taller Delgado', town: 'sevilla', look: ['rose', 11], by: 'mateo', type: 2, category: 'Crafts',
    about: 'Restauración de retablos, marcos e imágenes.' },
  { id: 'guitarras', name: 'Guitarras Morales', town: 'guadalajara', look: ['workshop', 12], by: 'javier', type: 1, category: 'Music',
    about: 'Guitarras hechas a mano, con paciencia y buena madera.' },
  { id: 'bangka', name: 'Jun’s Island Bangka', town: 'cebu', look: ['shore', 13], by: 'jun', type: 2, badge: 1, category: 'Travel',
    about: 'Ligtas na biyahe sa mga isla. May baon na kuwento.' },
  { id: 'tess-catering', name: 'Tess Catering', town: 'cebu', look: ['table', 14], by: 'tess', type: 2, category: 'Food',
    about: 'Binyag, kasal, piyesta. Walang uuwing gutom.' },
  { id: 'noel-parol', name: 'Parol ni Noel', town: 'quezon', look: ['lanterns', 16], by: 'noel', type: 1, category: 'Crafts',
    about: 'Parol na gawa sa kapis, kawayan at tiyaga.' },
]

// biome-ignore format: a page is read in two lines
export const events: SeedPage[] = [
  { id: 'picnic', name: 'Parish Picnic by the River', town: 'sanAntonio', look: ['table', 21], by: 'thomas', of: 'st-brigid', when: [3, 12, 5],
    about: 'Bring a dish, a blanket and a neighbour. Games for the children, shade for everyone else.' },
  { id: 'candle-evening', name: 'Candlelight Prayer Evening', town: 'sanAntonio', look: ['candles', 22], by: 'agnes', of: 'st-clare', when: [5, 20, 1],
    about: 'Simple songs, long silence, one hundred candles.' },
  { id: 'hoops-cup', name: 'Saturday Hoops Cup', town: 'sanAntonio', look: ['court', 23], by: 'michael', of: 'hoops', when: [9, 10, 6],
    about: 'Eight teams, one very small trophy. Sign up at the hall.' },
  { id: 'youth-camp', name: 'Youth Camp under the Stars', town: 'sanAntonio', look: ['camp', 24], by: 'ben', of: 'young-adults', when: [16, 17, 42],
    about: 'Two nights, one campfire, no phones. Well, almost no phones.' },
  { id: 'spring-concert', name: 'Choir Concert: Songs of Light', town: 'sanAntonio', look: ['choir', 25], by: 'ruth', of: 'brigid-choir', when: [12, 19, 2],
    about: 'Old hymns and two new pieces. Free entrance, generous basket.' },
  { id: 'food-drive', name: 'City Food Drive', town: 'sanAntonio', look: ['sharing', 26], by: 'maria', of: 'soup-kitchen', when: [7, 9, 4],
    about: 'Rice, beans and tinned fruit are what we need most.' },
  { id: 'first-aid-evening', name: 'First Aid Evening', town: 'sanAntonio', look: ['coffee', 45], by: 'maria', of: 'first-aid', when: [6, 19, 2], isPrivate: true,
    about: 'The first of two. Wear something that you can kneel in.' },
  { id: 'soup-tasting', name: 'Four Soups, One Winner', town: 'sanAntonio', look: ['table', 46], by: 'grace', of: 'corner-bakery', when: [4, 18, 2],
    about: 'Four cooks, forty spoons, one very proud ladle.' },
  { id: 'missions-walk-day', name: 'Five Missions in One Day', town: 'sanAntonio', look: ['mission', 47], by: 'patrick', of: 'mission-walk', when: [13, 7, 9],
    about: 'We start before the sun and stop at every shade.' },
  { id: 'island-walk', name: 'Pilgrim Walk to the Old Chapel', town: 'galway', look: ['summit', 27], by: 'ciaran', of: 'island-pilgrims', when: [18, 8, 8],
    about: 'Nine miles, two hills, soup at the end.' },
  { id: 'kermes', name: 'Gran Kermés de San Martín', town: 'guadalajara', look: ['town', 28], by: 'andres', of: 'san-martin', when: [10, 16, 6],
    about: 'Antojitos, lotería y baile. Lo recaudado va a la despensa.' },
  { id: 'concierto', name: 'Concierto en el Patio', town: 'sevilla', look: ['rose', 29], by: 'lucia', of: 'coro-pastor', when: [14, 21, 2],
    about: 'Una noche de música entre naranjos.' },
  { id: 'ascenso', name: 'Subida al Santuario', town: 'bogota', look: ['summit', 30], by: 'valentina', of: 'caminantes', when: [20, 6, 5],
    about: 'Salimos antes del amanecer. Trae abrigo y agua.' },
  { id: 'fiesta', name: 'Pista ng Sto. Niño', town: 'cebu', look: ['town', 31], by: 'jun', of: 'sto-nino', when: [21, 7, 12],
    about: 'Prusisyon sa dagat, sayawan at salu-salo.' },
  { id: 'parol-workshop', name: 'Parol Workshop for Families', town: 'quezon', look: ['lanterns', 32], by: 'noel', of: 'parol', when: [25, 14, 3],
    about: 'Learn to make a star lantern. Materials are ready, patience you bring yourself.' },
]
