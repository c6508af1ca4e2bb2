// Runs in the measured page, so that no test tool slows it down: marks the moment at which one of
// the elements that stand for a usable screen has been drawn.
const USABLE = "[data-testid=blank], [data-testid=signedOutHome], [data-testid=tabBar]"

const tell = () => {
  performance.mark("usable")
  console.info("usable")
}

const look = () => {
  const found = document.querySelector(USABLE)
  // What is there before a frame is drawn stands on the screen after it.
  if (found) setTimeout(tell)
  else requestAnimationFrame(look)
}
requestAnimationFrame(look)
