// Runs in the page's head: fetches the first screen's scripts beside the entry, and what several
// later screens share when one of them is wanted. app/asyncRequire.js asks before every import().
;(() => {
  const { firstScreen, firstParts, shared, users, catalogs } = SETTINGS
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

  const loadFirst = () => Promise.all(firstParts.map(load))
  loadFirst().catch(() => {})

  // Most people read the app in their browser's language; another one is fetched when it is known.
  const locale = navigator.language
  for (const tag of new Set([locale, locale.split("-")[0]]))
    if (catalogs[tag]) load(catalogs[tag]).catch(() => {})

  // What has no script of its own stands in the shared one.
  window.__loadScripts = async address => {
    const usesShared = !address || users.includes(address)
    if (usesShared || address === firstScreen) await loadFirst()
    if (usesShared) await load(shared)
  }
})()
