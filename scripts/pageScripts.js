// Runs in the page's head: fetches what several screens share when one of them is wanted.
// app/src/platform/start/asyncRequire.js asks before every import().
;(() => {
  const { first, firstScript, shared, users, catalogs } = SETTINGS
  const loading = {}

  const load = address => {
    loading[address] ??= new Promise((done, fail) => {
      const script = document.createElement("script")
      script.src = address
      script.onload = done
      script.onerror = () => {
        delete loading[address]
        script.remove()
        fail(new Error(`Failed to load ${address}`))
      }
      document.head.append(script)
    })
    return loading[address]
  }

  // Most users have the app in their browser's language. Another one is loaded once it is known.
  const locale = navigator.language
  const texts = [locale, locale.split("-")[0]].map(tag => catalogs[tag]).filter(Boolean)
  for (const address of [firstScript, ...texts]) load(address).catch(() => {})

  // Modules without a script of their own are in the shared one.
  window.__loadScripts = async address => {
    if (first.includes(address)) return load(firstScript)
    if (!address || users.includes(address)) {
      await load(firstScript)
      await load(shared)
    }
    if (address) await load(address)
  }

  // Makes the browser look up its fonts now, while it waits for its first script.
  const text = document.createElement("span")
  text.textContent = document.title
  document.documentElement.append(text)
  text.getBoundingClientRect()
  text.remove()
})()
