/** What the server says to people: English, Spanish, Filipino. */
const texts = {
  done: ['Done.', 'Hecho.', 'Tapos na.'],
  notKnown: [
    'This address is not known to the server.',
    'El servidor no conoce esta dirección.',
    'Hindi kilala ng server ang address na ito.',
  ],
  wrongMethod: [
    'This request was sent in the wrong way.',
    'Esta solicitud se envió de forma incorrecta.',
    'Mali ang paraan ng pagpapadala ng kahilingang ito.',
  ],
  sessionOver: [
    'Your session has ended. Please sign in again.',
    'Tu sesión ha terminado. Inicia sesión de nuevo.',
    'Natapos na ang iyong session. Mag-sign in muli.',
  ],
  missing: ['Something is missing: ', 'Falta algo: ', 'May kulang: '],
  invalid: ['This is not valid: ', 'Esto no es válido: ', 'Hindi ito wasto: '],
  tooLong: ['This is too long: ', 'Esto es demasiado largo: ', 'Masyadong mahaba ito: '],
  gone: ['This is no longer available.', 'Esto ya no está disponible.', 'Hindi na ito available.'],
  outdated: [
    'This has changed in the meantime.',
    'Esto ha cambiado mientras tanto.',
    'Nagbago na ito samantala.',
  ],
  notAllowed: [
    'You are not allowed to do this.',
    'No tienes permiso para hacer esto.',
    'Wala kang pahintulot na gawin ito.',
  ],
  wrongSignIn: [
    'The e-mail or username and the password do not match.',
    'El correo o usuario y la contraseña no coinciden.',
    'Hindi tugma ang email o username at ang password.',
  ],
  emailTaken: [
    'This e-mail address is already in use.',
    'Este correo electrónico ya está en uso.',
    'Ginagamit na ang email address na ito.',
  ],
  emailUnknown: [
    'There is no account with this e-mail address.',
    'No existe ninguna cuenta con este correo electrónico.',
    'Walang account na may ganitong email address.',
  ],
  emailInvalid: [
    'Please enter a valid e-mail address.',
    'Introduce un correo electrónico válido.',
    'Maglagay ng wastong email address.',
  ],
  emailHasPassword: [
    'This e-mail address is already registered. Please sign in with your password.',
    'Este correo ya está registrado. Inicia sesión con tu contraseña.',
    'Nakarehistro na ang email na ito. Mag-sign in gamit ang iyong password.',
  ],
  usernameTaken: [
    'This username is already taken.',
    'Este nombre de usuario ya está ocupado.',
    'May gumagamit na ng username na ito.',
  ],
  usernameFree: [
    'This username is free.',
    'Este nombre de usuario está libre.',
    'Puwede ang username na ito.',
  ],
  passwordShort: [
    'The password is too short.',
    'La contraseña es demasiado corta.',
    'Masyadong maikli ang password.',
  ],
  passwordWrong: [
    'The current password is not right.',
    'La contraseña actual no es correcta.',
    'Mali ang kasalukuyang password.',
  ],
  passwordSaved: [
    'Your new password has been saved.',
    'Tu nueva contraseña se ha guardado.',
    'Na-save na ang bago mong password.',
  ],
  passcodeSent: [
    'We have sent you a verification code.',
    'Te hemos enviado un código de verificación.',
    'Nagpadala kami sa iyo ng verification code.',
  ],
  confirmAddress: [
    'Welcome to Pewfold. Please confirm your e-mail address.',
    'Te damos la bienvenida a Pewfold. Confirma tu correo electrónico.',
    'Maligayang pagdating sa Pewfold. Pakikumpirma ang iyong email address.',
  ],
  passcodeWrong: [
    'The verification code is not right.',
    'El código de verificación no es correcto.',
    'Mali ang verification code.',
  ],
  passcodeSpent: [
    'Too many wrong codes. Please request a new one.',
    'Demasiados códigos incorrectos. Solicita uno nuevo.',
    'Napakaraming maling code. Humingi ng bago.',
  ],
  passcodeExpired: [
    'The verification code has expired. Please request a new one.',
    'El código de verificación ha caducado. Solicita uno nuevo.',
    'Nag-expire na ang verification code. Humingi ng bago.',
  ],
  robot: [
    'We could not confirm that you are not a robot. Please try again.',
    'No pudimos confirmar que no eres un robot. Inténtalo de nuevo.',
    'Hindi namin makumpirma na hindi ka robot. Subukan muli.',
  ],
  providerRefused: [
    'The sign-in could not be confirmed. Please try again.',
    'No se pudo confirmar el inicio de sesión. Inténtalo de nuevo.',
    'Hindi makumpirma ang pag-sign in. Subukan muli.',
  ],
  profileSaved: [
    'Your profile has been saved.',
    'Tu perfil se ha guardado.',
    'Na-save na ang iyong profile.',
  ],
  placeMissing: ['Please choose a place.', 'Elige un lugar.', 'Pumili ng lugar.'],
  postEmpty: ['There is nothing to post.', 'No hay nada que publicar.', 'Walang maipo-post.'],
  mayNotPost: [
    'You do not have the right to post here.',
    'No tienes permiso para publicar aquí.',
    'Wala kang pahintulot na mag-post dito.',
  ],
  shared: [
    'The post has been shared on your wall.',
    'La publicación se ha compartido en tu muro.',
    'Naibahagi na ang post sa iyong wall.',
  ],
  reported: ['Thank you. We will look at it.', 'Gracias. Lo revisaremos.', 'Salamat. Titingnan namin ito.'],
  reactedToPost: ['reacted to your post.', 'reaccionó a tu publicación.', 'ay nag-react sa iyong post.'],
  commentedOnPost: ['commented on your post.', 'comentó tu publicación.', 'ay nagkomento sa iyong post.'],
  sharedPost: ['shared your post.', 'compartió tu publicación.', 'ay nagbahagi ng iyong post.'],
  mentionedYou: [
    'mentioned you in a post.',
    'te mencionó en una publicación.',
    'ay binanggit ka sa isang post.',
  ],
  asksToBeFriends: ['wants to be your friend.', 'quiere ser tu amigo.', 'ay gustong makipagkaibigan sa iyo.'],
  acceptedFriend: [
    'accepted your friend request.',
    'aceptó tu solicitud de amistad.',
    'ay tinanggap ang iyong friend request.',
  ],
  invitesToGroup: ['invites you to the group.', 'te invita al grupo.', 'ay iniimbitahan ka sa grupo.'],
  invitesToEvent: [
    'invites you to an event.',
    'te invita a un evento.',
    'ay iniimbitahan ka sa isang event.',
  ],
  invitesToBusiness: [
    'invites you to follow the business.',
    'te invita a seguir el negocio.',
    'ay iniimbitahan kang i-follow ang negosyo.',
  ],
  invitesToParish: [
    'invites you to the parish.',
    'te invita a la parroquia.',
    'ay iniimbitahan ka sa parokya.',
  ],
  callsToRun: [
    'asks you to help run the page.',
    'te pide ayuda para administrar la página.',
    'ay humihiling na tumulong ka sa pamamahala ng page.',
  ],
  mentionedInComment: [
    'mentioned you in a comment.',
    'te mencionó en un comentario.',
    'ay binanggit ka sa isang komento.',
  ],
  endorsedYou: ['endorsed you.', 'te respalda.', 'ay in-endorse ka.'],
  letYouIn: ['has let you in.', 'te ha dejado entrar.', 'ay tinanggap ka.'],
  changedEvent: [
    'changed the time of an event.',
    'cambió la hora de un evento.',
    'ay binago ang oras ng isang event.',
  ],
  startsSoon: [
    'looks forward to seeing you tomorrow.',
    'te espera mañana.',
    'ay inaasahan kang makita bukas.',
  ],
  wroteReview: [
    'wrote a review of your business.',
    'escribió una reseña de tu negocio.',
    'ay sumulat ng review ng iyong negosyo.',
  ],
  joinedPage: ['has joined.', 'se ha unido.', 'ay sumali na.'],
  asksToJoin: ['would like to join.', 'quiere unirse.', 'ay gustong sumali.'],
  byInvitation: [
    'Joining is by invitation only.',
    'Solo se puede entrar por invitación.',
    'Sa imbitasyon lang puwedeng sumali.',
  ],
  runsAlready: [
    'This person already helps to run the page.',
    'Esta persona ya ayuda a administrar la página.',
    'Tumutulong na ang taong ito sa pamamahala ng page.',
  ],
  invited: ['The invitation has been sent.', 'La invitación se ha enviado.', 'Naipadala na ang imbitasyon.'],
  uninvited: [
    'The invitation has been withdrawn.',
    'La invitación se ha retirado.',
    'Binawi na ang imbitasyon.',
  ],
  verified: ['Verified.', 'Verificado.', 'Na-verify na.'],
  unverified: ['No longer verified.', 'Ya no está verificado.', 'Hindi na naka-verify.'],
  endorsed: ['You endorse this now.', 'Ahora respaldas esto.', 'In-endorse mo na ito.'],
  notEndorsed: ['You no longer endorse this.', 'Ya no respaldas esto.', 'Hindi mo na ito ine-endorse.'],
  saved: ['Saved.', 'Guardado.', 'Na-save na.'],
  removed: ['Removed.', 'Eliminado.', 'Inalis na.'],
  settingsSaved: [
    'The settings have been saved.',
    'Los ajustes se han guardado.',
    'Na-save na ang settings.',
  ],
  giftReceived: ['Thank you for your gift.', 'Gracias por tu donación.', 'Salamat sa iyong donasyon.'],
  cardDeclined: [
    'Your card was declined. Nothing has been charged.',
    'Tu tarjeta fue rechazada. No se ha cobrado nada.',
    'Tinanggihan ang iyong card. Walang siningil.',
  ],
  cardUnknown: [
    'This card cannot be used. Please enter it again.',
    'Esta tarjeta no se puede usar. Introdúcela de nuevo.',
    'Hindi magagamit ang card na ito. Ilagay itong muli.',
  ],
  takesNoGifts: [
    'This page takes no gifts.',
    'Esta página no recibe donaciones.',
    'Hindi tumatanggap ng donasyon ang page na ito.',
  ],
  givingConnected: [
    'People can give to this page now.',
    'Ahora se pueden hacer donaciones a esta página.',
    'Puwede nang magbigay sa page na ito.',
  ],
  givingEnded: [
    'This page takes no more gifts.',
    'Esta página ya no recibe donaciones.',
    'Hindi na tumatanggap ng donasyon ang page na ito.',
  ],
} as const

export type Text = keyof typeof texts

/** The languages by the code that the app sends, and by the number that an account keeps. */
const columns: Record<string, number> = { 'en-US': 0, es: 1, fi: 2, 1: 0, 2: 1, 3: 2 }
export const languageNumber = (language: unknown) => (columns[String(language)] ?? 0) + 1
export const say = (text: Text, language: unknown) => texts[text][columns[String(language)] ?? 0]
