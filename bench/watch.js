// Runs in the measured page, so that no test tool slows it down. Marks the time at which a usable
// screen is visible, which one of these elements tells.
const USABLE = "[data-testid=blank], [data-testid=signedOutHome], [data-testid=tabBar]"

const tell = () => {
  performance.mark("usable")
  console.info("usable")
}

const look = () => {
  const found = document.querySelector(USABLE)
  // What exists before a frame is visible after it.
  if (found) setTimeout(tell)
  else requestAnimationFrame(look)
}
requestAnimationFrame(look)
