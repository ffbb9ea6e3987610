interface Chat {
  /** Hours since the last message. */
  ago: number
  /** Who says what; an empty line lets a day or more pass. */
  lines: string[]
  /** Whether the other side has read the last line. */
  isUnread?: boolean
}
/** Two people, named in the order in which they met. */
interface Pair extends Chat {
  of: [string, string]
  /** They are no friends: the first has asked to chat. */
  request?: 'pending' | 'accepted' | 'declined'
  /** How many older lines of small talk stand above. */
  older?: number
}
interface Group extends Chat {
  name: string
  /** Who opened it comes first. */
  of: string[]
}

export const pairs: Pair[] = [
  {
    of: ['claire', 'maria'],
    ago: 0.4,
    isUnread: true,
    older: 480,
    lines: [
      'claire: We are late. We are always late.',
      'maria: The soup is patient.',
      '',
      'claire: Do you still have my blue pot? The one with the dent.',
      'maria: I have three blue pots. All of them have dents.',
      'claire: Mine is the one that whistles.',
      'claire: Never mind, I can hear it from here.',
    ],
  },
  {
    of: ['thomas', 'maria'],
    ago: 2,
    isUnread: true,
    lines: [
      'maria: Father, the freezer in the hall is full. Can we use the one in the rectory?',
      'thomas: You may. Please label everything. Last year I had candle wax for dinner.',
      'maria: Labelled, dated and wrapped twice.',
      '',
      'thomas: Could you say two sentences about the kitchen on Sunday? After the announcements.\nTwo sentences. I know you.',
    ],
  },
  {
    of: ['maria', 'michael'],
    ago: 27,
    lines: [
      'maria: How many thirds of a pot do I need for ninety people?',
      'michael: Is this a question or a trap?',
      'maria: Both. It is also dinner.',
      'michael: Eleven. Make it twelve, I am coming too.',
    ],
  },
  {
    of: ['bartholomew', 'maria'],
    ago: 52,
    lines: [
      'bartholomew: Dear Maria, I write to thank you for the evening, for the soup, for the second soup, and for the conversation, which I have carried home with me like a warm stone in a coat pocket. My sister asks for the recipe; I have told her that it is not mine to give, and that in any case she would leave out the garlic. With every good wish to you and to all who chop, stir and wash up.',
      'maria: Thank you, Bishop. The recipe is garlic.',
    ],
  },
  {
    of: ['maria', 'hannah'],
    ago: 75,
    lines: [
      'maria: Are the pictures ready?',
      'hannah: Here they are: https://pictures.pewfold.example/soup-night\nOr call me: +1 210 555 0199',
      'maria: I look like somebody who has been near soup for nine hours.',
      'hannah: You look happy ❤️',
    ],
  },
  {
    of: ['isabel', 'maria'],
    ago: 140,
    lines: ['isabel: I PASSED', 'maria: 🎉🎉🎉', 'maria: Your father has told all of the parking lot.'],
  },
  {
    of: ['ruth', 'maria'],
    ago: 30,
    request: 'accepted',
    lines: [
      'ruth: Good morning, this is Ruth from the choir. Do you have the key to the piano?',
      'maria: It hangs behind the door, under the apron.',
      'ruth: Found it. And somebody’s glasses.',
    ],
  },
  {
    of: ['aoife', 'maria'],
    ago: 5,
    isUnread: true,
    request: 'pending',
    lines: ['aoife: Hello from Galway! We would love to start a soup night. Where does one begin?'],
  },
  {
    of: ['angelica', 'maria'],
    ago: 20,
    isUnread: true,
    request: 'pending',
    lines: ['angelica: Hi! I draw kitchens. May I ask how many pots fit on yours?'],
  },
  {
    of: ['maria', 'diego'],
    ago: 48,
    isUnread: true,
    request: 'pending',
    lines: ['maria: Hello Diego, would you play for us when you are in Texas?'],
  },
  {
    of: ['maria', 'noel'],
    ago: 200,
    request: 'declined',
    lines: ['maria: Do you send lanterns abroad?'],
  },
  {
    of: ['carmen', 'lucia'],
    ago: 3,
    isUnread: true,
    lines: [
      'lucia: ¿Cuántos somos el domingo?',
      'carmen: Doce. Pon platos para quince.',
      'lucia: ¿Y sillas?',
      'carmen: Las sillas se aprietan, hija.',
    ],
  },
  {
    of: ['mateo', 'lucia'],
    ago: 21,
    lines: ['mateo: El ángel de la izquierda ya tiene nariz.', 'lucia: ¡Por fin! Pobrecito.'],
  },
]

export const groups: Group[] = [
  {
    name: 'Friday soup crew',
    of: ['maria', 'grace', 'luis', 'walter', 'claire'],
    ago: 1,
    isUnread: true,
    lines: [
      'maria: Who can chop from four?',
      'luis: I bring chairs and two strong arms.',
      'walter: I bring leeks. You will have leeks until June.',
      '',
      'grace: Thirty rolls or forty?',
      'maria: Forty. Father Thomas has heard of it.',
      'claire: We are coming! Late.',
      'walter: The leeks are on your doorstep. All of them.',
    ],
  },
  {
    name: 'Everybody who still owes somebody a folding table after the summer picnic',
    of: ['ben', 'maria', 'noah', 'samuel', 'patrick', 'agnes', 'bartholomew', 'michael', 'isabel'],
    ago: 9,
    isUnread: true,
    lines: [
      'ben: We had fourteen tables. We have eleven.',
      'samuel: One is in my garage. It was there before, I think.',
      'agnes: I have none. I have a bench that I can’t explain.',
      'patrick: Found one behind the bells.',
      'ben: Twelve!',
    ],
  },
]

/** What customers write to a business; it answers in its own name. */
export const businessChats: (Chat & { customer: string; business: string })[] = [
  {
    customer: 'maria',
    business: 'corner-bakery',
    ago: 6,
    lines: [
      'maria: Good morning! Can I have forty rolls for Friday?',
      'grace: Good morning. Forty rolls, ready at three. Shall we slice them?',
      'maria: Please not. We like them whole.',
      'grace: Then whole they stay.',
    ],
  },
  {
    customer: 'patrick',
    business: 'santos-soups',
    ago: 33,
    lines: [
      'patrick: Is the lentil soup back?',
      'maria: From Thursday on. Bring a bigger jar than you think.',
      'patrick: I have a bucket.',
    ],
  },
]

/** Somebody who looks for guidance, and who gives it. */
export const guidance: Pair[] = [
  {
    of: ['maria', 'agnes'],
    ago: 60,
    lines: [
      'maria: Sister, I am tired after the night shifts, and I can’t pray. I fall asleep.',
      'agnes: Then fall asleep in good company. That counts.',
      'maria: Thank you.',
    ],
  },
]

/** What two people say to each other over the months. */
export const smallTalk = [
  'Are you home?',
  'Almost. The bus is thinking about it.',
  'I made too much rice.',
  'There is no such thing.',
  'Did you hear the bells this morning?',
  'They were early. Or I was late.',
  'Can you take the children on Thursday?',
  'Yes. All of them?',
  'Bring a coat, it is cold in the hall.',
  'The heating works again!',
  'For how long?',
  'Until somebody touches it.',
  'I left the keys with Walter.',
  'Ha!',
  'Good night.',
  'Sleep well.',
  'Thank you for today.',
  'See you on Sunday.',
  'I will save you a seat.',
  'On the left, please. The right side sings.',
  '👍',
]
