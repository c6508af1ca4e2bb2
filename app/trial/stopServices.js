// Ends the child process through the function that startServices.js stored.
module.exports = () => globalThis.stopServices()
