// Also in the page's head. Under `https://name:password@site/` the first script would run twice, since the others ask for
// it without these two. `location.href` has neither.
const { username, password } = new URL(document.baseURI)
if (username || password) location.replace(location.href)
