/*
 * Holds two constant tables, one of towns and one of people, and runs nothing when it is loaded. A
 * person names a town by its key, so place, country, code, language and coordinates are written
 * once and reached by lookup. The keys of the people table are the ids that notices, pages and
 * prayers use to say who wrote, asked or belongs. There they are plain strings, so a renamed
 * person has to be changed by hand in those lists, while a wrong town is caught by the compiler.
 */
import type { Look } from '../../pictures/faces'
import type { Spot } from '../../world'

/** Where people live. Everybody stands a little aside of the middle. */
export const towns = {
  sanAntonio: {
    place: 'San Antonio, Texas',
    country: 'United States',
    code: 'US',
    language: 1,
    loc: [-98.49, 29.42],
  },
  galway: { place: 'Galway, Ireland', country: 'Ireland', code: 'IE', language: 1, loc: [-9.05, 53.27] },
  lagos: { place: 'Lagos, Nigeria', country: 'Nigeria', code: 'NG', language: 1, loc: [3.39, 6.5] },
  kochi: { place: 'Kochi, India', country: 'India', code: 'IN', language: 1, loc: [76.27, 9.94] },
  sevilla: { place: 'Sevilla, España', country: 'Spain', code: 'ES', language: 2, loc: [-5.98, 37.39] },
  guadalajara: {
    place: 'Guadalajara, México',
    country: 'Mexico',
    code: 'MX',
    language: 2,
    loc: [-103.35, 20.67],
  },
  bogota: { place: 'Bogotá, Colombia', country: 'Colombia', code: 'CO', language: 2, loc: [-74.08, 4.65] },
  cebu: { place: 'Cebu, Philippines', country: 'Philippines', code: 'PH', language: 3, loc: [123.89, 10.31] },
  quezon: {
    place: 'Quezon City, Philippines',
    country: 'Philippines',
    code: 'PH',
    language: 3,
    loc: [121.04, 14.66],
  },
} satisfies Record<string, { place: string; country: string; code: string; language: number; loc: Spot }>
/**
 * The table above is checked with `satisfies` and not annotated as a Record, so its own keys
 * survive and this becomes a union of them: 'galway' compiles, 'Galway' does not. With an
 * annotation it would widen to string and a misspelt town would pass. A new town joins the type by
 * being added to the table; removing one breaks every person and page that still names it.
 */
export type Town = keyof typeof towns

/**
 * The id is not a field here, because it is the key under which the record stands. That key is not
 * always the first name: 'kurian' is Joseph Kurian, and accents are dropped, as in 'lucia' for
 * Lucía. Since the table is a Record over string, a lookup with an unknown id can compile and
 * still give undefined at run time.
 */
interface SeedPerson {
  /**
   * Leave titles and letters of an order out of it, since the family name is taken to be the last
   * word. A hyphen keeps a double name whole: 'Maria Angelica Dimaculangan-Evangelista' ends in
   * 'Dimaculangan-Evangelista', whereas with a space between the two only 'Evangelista' would
   * count.
   */
  name: string
  /**
   * A key of `towns`, not a text to show: 'sanAntonio' leads to 'San Antonio, Texas', code 'US'
   * and language 1. All who share a town get the very same coordinates from it, so any distance
   * between neighbours has to be added after the lookup.
   */
  town: Town
  /**
   * In the entries 1 goes with those who call themselves father or husband, as luis does, and 2
   * with mothers and grandmothers, as claire and ruth do. It is required, and no other number
   * compiles.
   */
  gender: 1 | 2
  /**
   * The year of birth in four digits, not an age, so that people grow older with the calendar:
   * olivia, born 2003, turns 30 in 2033. The years run from 1946 for walter to 2003 for olivia.
   */
  born: number
  /**
   * Free text that the person would write, so it can't serve for grouping or comparing: 'Parish
   * priest' and 'Párroco' are two different strings. Its language does not follow from the town
   * either, as liza is 'Guro' and angelica 'Architect', both in Quezon City.
   */
  job: string
  /**
   * Some of these lines state facts that also stand elsewhere in the seed, and nothing checks that
   * they agree. Thomas calls himself pastor of St. Brigid, which matches `by: 'thomas'` on that
   * parish, and isabel names samuel as her father, which matches their shared family name. Change
   * both sides together.
   */
  about: string
  /**
   * Chosen by hand and not worked out from the other fields. In particular `old` does not follow
   * from `born`: agnes, born 1959, has it, while patrick, born 1957, does not. Every entry gives
   * hair, hair colour and skin; eyes, beard and `old` are added only where wanted.
   */
  look: Look
  /**
   * Kept apart from the name, which would otherwise begin with 'Fr.' where the given name belongs.
   * It is written out in full with its own stop, in the person's language: 'Sr.' for agnes, 'Hna.'
   * for teresa. It may hold a space, as 'Most Rev.' does.
   */
  prefix?: string
  /**
   * It has to stay out of `name`, or the last word would no longer be the family's: 'Paolo Ocampo
   * S.J.' would yield 'S.J.', and 'O.F.M. Cap.' would even be cut to 'Cap.'. Leave the field out
   * when there is none.
   */
  suffix?: string
  /**
   * Without a badge the field is left out; 0 does not compile. It can't be derived from the title:
   * luis is a deacon and has none, while maria has 2 and no prefix. Pages carry a badge of their
   * own that need not match their owner's: maria's soup kitchen has 1 and her chapel
   * 'san-jose-mill' has none.
   */
  badge?: 1 | 2
}

/** By the id that the rest of the seed calls them by. The last word of a name is the family's unless told. */
// biome-ignore format: a person is read in two lines
export const people: Record<string, SeedPerson> = {
  maria: { name: 'Maria Santos', town: 'sanAntonio', gender: 2, born: 1991, job: 'Night nurse', badge: 2,
    about: 'Coffee first, then everything else. I run the soup kitchen list.', look: { hair: 'long', hairColour: 'black', skin: 'tan', eyes: 'happy' } },
  daniel: { name: 'Daniel Reyes', town: 'sanAntonio', gender: 1, born: 1989, job: 'Carpenter',
    about: 'I build tables and then we fill them with food.', look: { hair: 'fade', hairColour: 'black', skin: 'tan', beard: 'shadow' } },
  thomas: { name: 'Thomas Kelly', prefix: 'Fr.', town: 'sanAntonio', gender: 1, born: 1968, job: 'Pastor', badge: 2,
    about: 'Pastor of St. Brigid. My homilies are shorter than my walks.', look: { hair: 'balding', hairColour: 'grey', skin: 'light', eyes: 'glasses' } },
  ruth: { name: 'Ruth Bennett', town: 'sanAntonio', gender: 2, born: 1949, job: 'Retired librarian',
    about: 'Alto. Grandmother of seven. Keeper of the good cookie recipe.', look: { hair: 'curly', hairColour: 'white', skin: 'light', eyes: 'glasses', old: true } },
  michael: { name: 'Michael Okafor', town: 'sanAntonio', gender: 1, born: 1986, job: 'Math teacher', badge: 1,
    about: 'Teaching fractions by day, basketball by night.', look: { hair: 'buzzcut', hairColour: 'black', skin: 'dark', beard: 'goatee' } },
  grace: { name: 'Grace Lindqvist', town: 'sanAntonio', gender: 2, born: 1983, job: 'Baker', badge: 1,
    about: 'Up at three so that you can have warm bread at seven.', look: { hair: 'straightBun', hairColour: 'blond', skin: 'light' } },
  agnes: { name: 'Agnes Moreau', prefix: 'Sr.', suffix: 'O.P.', town: 'sanAntonio', gender: 2, born: 1959, job: 'Hospital chaplain', badge: 2,
    about: 'Chaplain, gardener, terrible at chess.', look: { hair: 'bobCut', hairColour: 'grey', skin: 'fair', eyes: 'happy', old: true } },
  ben: { name: 'Ben Whitaker', town: 'sanAntonio', gender: 1, born: 1995, job: 'Youth minister', badge: 1,
    about: 'Camp songs, cold pizza, big questions.', look: { hair: 'shortCombover', hairColour: 'chestnut', skin: 'light', eyes: 'happy' } },
  hannah: { name: 'Hannah Kowalski', town: 'sanAntonio', gender: 2, born: 1992, job: 'Photographer',
    about: 'I photograph weddings and cry at every one of them.', look: { hair: 'bobBangs', hairColour: 'red', skin: 'light' } },
  samuel: { name: 'Samuel Ortiz', town: 'sanAntonio', gender: 1, born: 1974, job: 'Mechanic',
    about: 'If it has wheels, bring it over.', look: { hair: 'cap', hairColour: 'black', skin: 'tan', beard: 'walrus' } },
  emily: { name: 'Emily Nguyen', town: 'sanAntonio', gender: 2, born: 1997, job: 'Florist',
    about: 'Altar flowers on Saturdays. Happy to teach you how.', look: { hair: 'bobCut', hairColour: 'black', skin: 'fair', eyes: 'happy' } },
  walter: { name: 'Walter Hughes', town: 'sanAntonio', gender: 1, born: 1946, job: 'Retired, and busier than ever',
    about: 'Tomatoes, roses and long conversations over the fence.', look: { hair: 'balding', hairColour: 'white', skin: 'light', old: true, beard: 'walrus' } },
  luis: { name: 'Luis Herrera', prefix: 'Deacon', town: 'sanAntonio', gender: 1, born: 1971, job: 'Accountant',
    about: 'Deacon, husband, father of four. I know where the extra chairs are.', look: { hair: 'shortComboverChops', hairColour: 'black', skin: 'tan', eyes: 'glasses' } },
  olivia: { name: 'Olivia Martin', town: 'sanAntonio', gender: 2, born: 2003, job: 'Student',
    about: 'Studying architecture. I draw churches in the margins.', look: { hair: 'sideShave', hairColour: 'chestnut', skin: 'fair' } },
  noah: { name: 'Noah Fischer', town: 'sanAntonio', gender: 1, born: 1988, job: 'Coffee roaster',
    about: 'The first cup after Mass is on me.', look: { hair: 'bunUndercut', hairColour: 'brown', skin: 'light', beard: 'beardMustache' } },
  claire: { name: 'Claire Thompson', town: 'sanAntonio', gender: 2, born: 1985, job: 'Mother of three, part-time translator',
    about: 'We are late, but we are coming.', look: { hair: 'curlyBun', hairColour: 'black', skin: 'brown' } },
  aoife: { name: 'Aoife Brennan', town: 'galway', gender: 2, born: 1990, job: 'Harpist',
    about: 'Harp, tin whistle, and a kettle that is always on.', look: { hair: 'extraLong', hairColour: 'red', skin: 'light', eyes: 'happy' } },
  ciaran: { name: 'Ciarán Walsh', town: 'galway', gender: 1, born: 1979, job: 'Ferry captain',
    about: 'I take pilgrims to the islands and bring most of them back.', look: { hair: 'beanie', hairColour: 'brown', skin: 'light', beard: 'beardMustache' } },
  chidi: { name: 'Chidi Eze', town: 'lagos', gender: 1, born: 1984, job: 'Solar engineer', badge: 1,
    about: 'Putting the sun to work, one roof at a time.', look: { hair: 'curlyHighTop', hairColour: 'black', skin: 'dark', eyes: 'glasses' } },
  ngozi: { name: 'Ngozi Adeyemi', town: 'lagos', gender: 2, born: 1993, job: 'Midwife',
    about: 'Every birth is a good morning.', look: { hair: 'curlyBun', hairColour: 'black', skin: 'dark', eyes: 'happy' } },
  anjali: { name: 'Anjali Thomas', town: 'kochi', gender: 2, born: 1994, job: 'Marine biologist',
    about: 'Fish on weekdays, Sunday school on Sundays.', look: { hair: 'long', hairColour: 'black', skin: 'brown', eyes: 'glasses' } },
  kurian: { name: 'Joseph Kurian', prefix: 'Fr.', town: 'kochi', gender: 1, born: 1975, job: 'Parish priest', badge: 2,
    about: 'I travel to three chapels by boat. The boat is older than I am.', look: { hair: 'shortCombover', hairColour: 'black', skin: 'brown', beard: 'pyramid' } },
  lucia: { name: 'Lucía Fernández', town: 'sevilla', gender: 2, born: 1990, job: 'Maestra', badge: 1,
    about: 'Maestra de primaria. Canto mejor en grupo que sola.', look: { hair: 'sideShave', hairColour: 'black', skin: 'fair', eyes: 'happy' } },
  carmen: { name: 'Carmen Ruiz', town: 'sevilla', gender: 2, born: 1952, job: 'Cocinera jubilada',
    about: 'En mi mesa siempre cabe uno más.', look: { hair: 'curly', hairColour: 'grey', skin: 'fair', old: true, eyes: 'happy' } },
  mateo: { name: 'Mateo Delgado', town: 'sevilla', gender: 1, born: 1982, job: 'Restaurador de retablos',
    about: 'Devuelvo el color a lo que el tiempo apagó.', look: { hair: 'shortCombover', hairColour: 'black', skin: 'fair', beard: 'shadow' } },
  javier: { name: 'Javier Morales', town: 'guadalajara', gender: 1, born: 1987, job: 'Carpintero',
    about: 'Papá de Inés y Tomás. Hago guitarras los domingos.', look: { hair: 'mohawk', hairColour: 'black', skin: 'tan', beard: 'goatee' } },
  andres: { name: 'Andrés Castillo', prefix: 'P.', town: 'guadalajara', gender: 1, born: 1972, job: 'Párroco', badge: 2,
    about: 'Párroco de San Martín. La puerta está abierta, y la cocina también.', look: { hair: 'fade', hairColour: 'grey', skin: 'tan', eyes: 'glasses' } },
  sofia: { name: 'Sofía Ramírez', town: 'guadalajara', gender: 2, born: 1996, job: 'Diseñadora',
    about: 'Papel, tijeras y tiempo para los demás.', look: { hair: 'pigtails', hairColour: 'brown', skin: 'tan' } },
  diego: { name: 'Diego Vargas', town: 'bogota', gender: 1, born: 1993, job: 'Músico',
    about: 'Tiple, guitarra y café de la montaña.', look: { hair: 'curlyHighTop', hairColour: 'brown', skin: 'tan', eyes: 'happy' } },
  valentina: { name: 'Valentina Rojas', town: 'bogota', gender: 2, born: 1998, job: 'Estudiante de medicina',
    about: 'Subo montañas para pensar mejor.', look: { hair: 'bobBangs', hairColour: 'black', skin: 'tan', eyes: 'glasses' } },
  teresa: { name: 'Teresa Aguilar', prefix: 'Hna.', town: 'bogota', gender: 2, born: 1963, job: 'Directora de colegio', badge: 2,
    about: 'Treinta años enseñando y sigo aprendiendo.', look: { hair: 'bobCut', hairColour: 'white', skin: 'fair', old: true } },
  jun: { name: 'Jun Villanueva', town: 'cebu', gender: 1, born: 1985, job: 'Bangkero', badge: 1,
    about: 'Dagat, pamilya, at kape sa umaga.', look: { hair: 'cap', hairColour: 'black', skin: 'brown', eyes: 'happy' } },
  tess: { name: 'Tess Macaraeg', town: 'cebu', gender: 2, born: 1977, job: 'Caterer',
    about: 'Kain muna bago kuwento.', look: { hair: 'straightBun', hairColour: 'black', skin: 'tan', eyes: 'happy' } },
  rico: { name: 'Rico Bautista', town: 'cebu', gender: 1, born: 2000, job: 'Estudyante',
    about: 'Gitara sa misa, basketball pagkatapos.', look: { hair: 'fade', hairColour: 'black', skin: 'brown' } },
  nena: { name: 'Nena Robles', town: 'cebu', gender: 2, born: 1951, job: 'May-ari ng tindahan',
    about: 'Lola ng buong kanto.', look: { hair: 'curly', hairColour: 'grey', skin: 'tan', old: true, eyes: 'glasses' } },
  liza: { name: 'Liza Mercado', town: 'quezon', gender: 2, born: 1988, job: 'Guro',
    about: 'Guro sa araw, nanay sa gabi, koro tuwing Linggo.', look: { hair: 'long', hairColour: 'brown', skin: 'tan' } },
  paolo: { name: 'Paolo Ocampo', prefix: 'Fr.', suffix: 'S.J.', town: 'quezon', gender: 1, born: 1980, job: 'Chaplain', badge: 2,
    about: 'Campus chaplain. Ask me anything, preferably over halo-halo.', look: { hair: 'shortCombover', hairColour: 'black', skin: 'tan', eyes: 'glasses' } },
  angelica: { name: 'Maria Angelica Dimaculangan-Evangelista', town: 'quezon', gender: 2, born: 1994, job: 'Architect',
    about: 'Yes, it fits on the form. Barely.', look: { hair: 'bobCut', hairColour: 'chestnut', skin: 'tan', eyes: 'happy' } },
  noel: { name: 'Noel Pascual', town: 'quezon', gender: 1, born: 1969, job: 'Parol maker',
    about: 'Gumagawa ng parol buong taon. Oo, pati Abril.', look: { hair: 'buzzcut', hairColour: 'grey', skin: 'brown', beard: 'walrus' } },
  patrick: { name: "Patrick O'Leary", town: 'sanAntonio', gender: 1, born: 1957, job: 'Firefighter, retired',
    about: 'I ring the bells. Ask me about the big one.', look: { hair: 'balding', hairColour: 'red', skin: 'light', beard: 'beardMustache', eyes: 'happy' } },
  isabel: { name: 'Isabel Ortiz', town: 'sanAntonio', gender: 2, born: 2001, job: 'Paramedic in training',
    about: 'Samuel is my dad. Yes, the car is fine.', look: { hair: 'extraLong', hairColour: 'black', skin: 'tan' } },
  bartholomew: { name: 'Bartholomew Featherstonehaugh-Cholmondeley', prefix: 'Most Rev.', suffix: 'O.F.M. Cap.', town: 'sanAntonio', gender: 1, born: 1955, job: 'Auxiliary bishop, retired', badge: 2,
    about: 'Bart will do.', look: { hair: 'balding', hairColour: 'white', skin: 'fair', beard: 'beardMustache', eyes: 'glasses', old: true } },
  raghu: { name: 'Raghunathan Venkatasubramanian Krishnamoorthy', town: 'kochi', gender: 1, born: 1981, job: 'Organ tuner',
    about: 'My name has more pipes than most organs.', look: { hair: 'shortCombover', hairColour: 'black', skin: 'brown', eyes: 'happy' } },
  dean: { name: 'Dean Calloway', town: 'sanAntonio', gender: 1, born: 1970, job: 'Dealer in rare coins',
    about: 'Ask me about my coins. Or don’t, and I will tell you anyway.', look: { hair: 'shortComboverChops', hairColour: 'chestnut', skin: 'light', beard: 'goatee' } },
}
