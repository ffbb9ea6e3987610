/** A promise that fails with {`isCanceled`: true} once `cancel` has been called, whatever comes of the given one. */
export const makeCancelable = <Value>(promise: Promise<Value>) => {
  let isCanceled = false
  return {
    promise: promise.then(
      value => (isCanceled ? Promise.reject({ isCanceled }) : value),
      error => Promise.reject(isCanceled ? { isCanceled } : error),
    ),
    cancel: () => {
      isCanceled = true
    },
  }
}
