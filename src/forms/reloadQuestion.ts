/** A phone has no reload. */
export const useReloadQuestion = (_isAsked: boolean, _isFree?: () => boolean) => {}
