/** Whether a text shows nothing: it is made of blanks, or of signs that nobody sees. */
export const isUnseen = (text: string) => /^[\s\p{C}\u2800\u3164]*$/u.test(text)
