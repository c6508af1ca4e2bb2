// Runs in the page's head: fetches what several screens share when one of them is wanted.
// app/asyncRequire.js asks before every import().
;(() => {
  const { first, shared, users, catalogs } = SETTINGS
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

  const loadAll = addresses => Promise.all(addresses.map(load))

  // Most people read the app in their browser's language; another one is fetched when it is known.
  // The script that starts the app comes first: any other would slow it down on its way.
  const loadTexts = () => {
    const locale = navigator.language
    for (const tag of new Set([locale, locale.split("-")[0]]))
      if (catalogs[tag]) load(catalogs[tag]).catch(() => {})
  }
  document.querySelector("script[src]").addEventListener("load", loadTexts)

  // What has no script of its own stands in the shared one.
  window.__loadScripts = async address => {
    if (first[address]) return loadAll(first[address])
    if (!address || users.includes(address)) {
      await loadAll(Object.values(first).flat())
      await load(shared)
    }
    if (address) await load(address)
  }
})()
