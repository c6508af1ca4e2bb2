// Runs in the head of the app's page, before the app is loaded.
;(() => {
  const { pathname, href } = location
  const FRAME = `
    <head><title>Qel</title><style>
      body { margin: 0; min-height: 100vh; display: grid; place-content: center; justify-items: center;
        gap: 16px; background: linear-gradient(160deg, #efeafc, #fdf1ec); font: 14px system-ui, sans-serif }
      iframe { width: 390px; height: 844px; border: 10px solid #211c36; border-radius: 48px;
        background: #fff; box-shadow: 0 24px 60px #3b2f6633 }
      a { color: #55438f }
    </style></head>
    <body>
      <iframe title="The app" allow="camera; microphone; clipboard-read; clipboard-write; fullscreen"></iframe>
      <a href="/demo" target="demo">Demo accounts, codes and messages</a>
    </body>`

  // Returning from Google or Apple in a second window: the first one continues with the link.
  if (window.opener && /^\/(authorize|signup|attach)\/mobile\//.test(pathname)) {
    const event = new opener.CustomEvent("qel:link", { detail: href })
    opener.dispatchEvent(event)
    window.stop()
    window.close()
    return
  }

  // The width comes last, as reading it makes the browser lay out the page.
  if (window.self !== window.top || screen.width <= 600 || window.innerWidth <= 600) return

  // In a wide window the app gets a frame of a phone's size. The rest of this page becomes plain
  // text, so that the app doesn't start here as well.
  document.write("<plaintext hidden>")
  document.addEventListener("DOMContentLoaded", () => {
    document.documentElement.innerHTML = FRAME
    const frame = document.querySelector("iframe")
    const fit = () => {
      frame.style.zoom = Math.min(1, (window.innerHeight - 70) / 864)
    }
    fit()
    window.addEventListener("resize", fit)
    frame.src = href
  })
})()
