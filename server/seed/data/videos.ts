/*
 * Flattens a nested table of media categories into one list of seed records, in which each
 * category is followed at once by its own videos. A video points to its category through an id
 * made from the category's title, and a subcategory points to its parent in the same way. Pictures
 * and video keys are worked out from the category's look and the position of the video, so the
 * order of the rows decides them.
 */
import type { SeedContent } from './contents'

/** Categories of the media pages, each with its videos: channel, title, what it is about. */
// biome-ignore format: a video is read in a line
const categories: Record<string, { look: [string, number]; of?: string; videos: [by: string, title: string, about?: string][] }> = {
  Homilies: { look: ['chapel', 80], videos: [
    ['Father Thomas', 'The parish that moves over', 'On making room, in the pew and elsewhere.'],
    ['Father Thomas', 'Patience, in seven minutes', 'It was meant to be five.'],
    ['Sister Agnes', 'What the silence says'],
    ['Deacon Luis', 'Two languages, one Gospel', 'En español desde el minuto cuatro.'],
    ['Father Kurian', 'Three chapels and a leaking boat', 'Recorded between the second and the third.'],
    ['Father Paolo', 'Questions from the last row'],
    ['Padre Andrés', 'La puerta abierta', 'Domingo por la mañana, con ruido de cocina al fondo.'],
    ['Father Thomas', 'The lost coin, found under the fridge'],
    ['Sister Teresa', 'Treinta años en un aula'],
    ['Father Paolo', 'Why we begin again every Monday'],
    ['Deacon Luis', 'Bread for Tuesday'],
    ['Bishop Bart', 'On being retired, and not being done', 'A conversation in a garden, with bees.'],
    ['Father Kurian', 'Low water'],
  ] },
  Music: { look: ['choir', 81], videos: [
    ['St. Brigid Choir', 'Songs of light: the whole concert', 'One hour and four minutes. The tenors come in at the end.'],
    ['St. Brigid Choir', 'Kyrie, in the stairwell'],
    ['Coro del Buen Pastor', 'Ensayo general con torrijas'],
    ['Aoife Brennan', 'A tune for the morning crossing'],
    ['Diego Vargas', 'Tiple y café'],
    ['Javier Morales', 'How a guitar gets its voice', 'Spruce, patience and forty coats of varnish.'],
    ['Rico Bautista', 'Gitara sa misa'],
    ['Raghunathan Krishnamoorthy', 'Tuning eleven hundred pipes: what an organ tuner hears when everybody else has gone home'],
    ['St. Brigid Choir', 'Alleluia, take nine'],
    ['Coro del Buen Pastor', 'Villancico de julio'],
    ['Young Adults San Antonio', 'The camp song, slowly'],
  ] },
  Discipleship: { look: ['summit', 82], videos: [
    ['Noah Fischer', 'One chapter, one cup: how to begin'],
    ['Sister Agnes', 'Praying when you are tired'],
    ['Ben Carter', 'What I learned by carrying chairs'],
  ] },
  'First steps': { look: ['garden', 83], of: 'Discipleship', videos: [
    ['Noah Fischer', 'Where to open the book'],
    ['Sister Agnes', 'Ten minutes, one chair'],
  ] },
  'Families and everybody who eats with them': { look: ['table', 84], videos: [
    ['Claire Thompson', 'Grace before meals, with toddlers'],
    ['Tess Macaraeg', 'Kain muna bago kuwento', 'Sinigang para sa dalawampu.'],
  ] },
  'Live from the missions': { look: ['mission', 85], videos: [] },
}

/**
 * Only the first word of the title counts: 'First steps' becomes media-first, and 'Families and
 * everybody who eats with them' becomes media-families. Two categories must therefore not begin
 * with the same word, or their records would share an id and their videos would mix.
 */
const idOf = (name: string) => `media-${name.split(' ')[0].toLowerCase()}`

/**
 * A category without a parent gets undefined for its own `in`, while 'First steps' gets
 * media-discipleship. A category with no videos still yields its own record. Each video keeps the
 * motif of its category and counts its scenes from 300: the third homily has the look ['chapel',
 * 302] and the key chapel80x2. A row put in the middle moves the pictures and keys of those after
 * it.
 */
export const videos: SeedContent[] = Object.entries(categories).flatMap(([name, { look, of, videos }]) => [
  { shelf: 'videoCategory' as const, id: idOf(name), title: name, look, in: of && idOf(of) },
  ...videos.map(([by, title, about], i) => ({
    shelf: 'video' as const,
    in: idOf(name),
    by,
    title,
    about,
    look: [look[0], 300 + i] as [string, number],
    youtube: `${look[0]}${look[1]}x${i}`,
  })),
])
