/** Questions of the help page, with their answers, in each language. */
export const help: Record<number, [question: string, answer: string][]> = {
  1: [
    [
      'How do I find my parish?',
      'Open Parishes and type its name or town. If it is missing, you can add it there yourself.',
    ],
    [
      'Who sees what I post?',
      'Everybody on Pewfold, or only the members of a group when you post there. People whom you have blocked see nothing of you.',
    ],
    [
      'How do I change my password?',
      'Open Settings and choose Change Password. If you have forgotten it, sign out and ask for a code by e-mail.',
    ],
    [
      'Somebody bothers me. What can I do?',
      'Open their profile, tap the three dots and choose Block or Report. We read every report.',
    ],
    [
      'Where can I write to you?',
      'Write to help@pewfold.example, or read more at https://help.pewfold.example/first-steps.',
    ],
  ],
  2: [
    [
      '¿Cómo encuentro mi parroquia?',
      'Abre Parroquias y escribe su nombre o su ciudad. Si no aparece, puedes añadirla tú.',
    ],
    [
      '¿Quién ve lo que publico?',
      'Todos en Pewfold, o solo los miembros de un grupo si publicas allí. Las personas bloqueadas no ven nada tuyo.',
    ],
    ['¿Dónde puedo escribirles?', 'Escribe a help@pewfold.example.'],
  ],
  3: [
    [
      'Paano ko mahahanap ang aking parokya?',
      'Buksan ang Parishes at i-type ang pangalan o bayan nito. Kung wala, puwede mo itong idagdag.',
    ],
    ['Saan ako puwedeng sumulat sa inyo?', 'Sumulat sa help@pewfold.example.'],
  ],
}
