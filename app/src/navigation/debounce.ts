/** Runs once a burst of calls is over, with the last call's arguments. */
export const debounce = <Arguments extends unknown[]>(
  run: (...args: Arguments) => void,
  delay: number,
) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  return (...args: Arguments) => {
    clearTimeout(timer)
    timer = setTimeout(run, delay, ...args)
  }
}
