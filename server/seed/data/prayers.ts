/** Who asks for a prayer, for what, and whether without a name. */
// biome-ignore format: a request is read in a line
export const prayers: [by: string, text: string, isHidden?: true][] = [
  ['isabel', 'For my first night shift on the ambulance. I know the drills. I would like to keep my hands still.'],
  ['walter', 'For Ruth Ellen, who has been gone for two years on Thursday.'],
  ['ben', 'I have told nobody at the parish that I lost my job in March. Please pray that I find the words, and then some work.', true],
  ['claire', 'For a fever that does not want to go down, and for a mother who does not want to sleep.'],
  ['maria', 'For the man who comes for soup every Tuesday and has not come for three.'],
  ['ngozi', 'Thanksgiving: a girl, 3.2 kilos, at four in the morning, in a power cut.'],
  ['olivia', 'Exams.'],
  ['lucia', 'Por los niños de mi clase que mañana cambian de ciudad.'],
  ['jun', 'Para sa mga kasama ko na nasa laot ngayong gabi.'],
  ['patrick', 'For the three who did not come down from the roof in 1994. I ring the big bell for them every year, and I would be glad if somebody listened.'],
  ['hannah', 'For patience with my father, and for his with me.', true],
  ['samuel', 'For a knee.'],
  ['raghu', 'For all who play out of tune and go on playing.'],
  ['teresa', 'Por las maestras que empiezan este lunes, para que alguien les preste tizas, tiempo y una buena palabra a media mañana.'],
  ['maria', 'For courage to say no.', true],
  ['chidi', 'For the clinic in Surulere: the panels arrive on Friday, if the road allows it.'],
  ['agnes', 'For everybody who asked me to pray for them and whose name I have forgotten.'],
]

/** Who guides others, who has asked whom, and who is guided by whom. */
export const directors = [
  'agnes',
  'thomas',
  'luis',
  'bartholomew',
  'paolo',
  'kurian',
  'teresa',
  'andres',
  'mateo',
  'noah',
  'ruth',
  'walter',
  'emily',
]
/**
 * Each pair reads from the one who asks to the one who is asked, and whoever is asked here also
 * stands in `directors`. The type is inferred as string[][], so neither a swapped pair nor a
 * missing second id is caught by the compiler. One director may be asked by several, as agnes is
 * by ben and olivia.
 */
export const seeking = [
  ['maria', 'thomas'],
  ['ben', 'agnes'],
  ['olivia', 'agnes'],
]
/**
 * The guided person comes first, the guide second; swapped, maria would guide agnes without being
 * among the directors. Maria is in both lists, but with different people: she has asked thomas and
 * is guided by agnes. No pair stands in both.
 */
export const guided = [
  ['maria', 'agnes'],
  ['isabel', 'agnes'],
]
