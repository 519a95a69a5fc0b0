// Stands in the page's head as a script of its own. It finds the position and asks for the home page, just as the
// launch page would, so that the answer is there when the app is. All that it imports is in the HTML: no Vue here.
import { handOver } from '@/kit/headStart'
import { getFix } from '@/kit/maps/fix'
import { currentToken, formOf, send } from '@/service/envelope'

function askForHome(position = {}) {
  const request = { endpoint: 'client/index/index', record: {}, token: currentToken(), ...position } as const
  void handOver(request.endpoint, formOf(request), send(request))
}

if (/^(#\/?|#\/pages\/index\/index(\?.*)?)?$/.test(location.hash))
  handOver('fix', '', getFix()).then(askForHome, () => askForHome())
