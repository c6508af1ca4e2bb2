// Runs in the measured page, so that no test tool slows it down: marks the moment at which one of
// the elements that stand for a usable screen is drawn.
const USABLE = "[data-testid=blank], [data-testid=signedOutHome], [data-testid=tabBar]"

const look = () => {
  const found = document.querySelector(USABLE)
  if (found?.getClientRects().length) requestAnimationFrame(() => performance.mark("usable"))
  else requestAnimationFrame(look)
}
look()
