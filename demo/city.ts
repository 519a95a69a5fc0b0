// The demo city: everything that the app asks of the outside world, on one address. For development and tests.
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import { smsInbox } from './account/sms'
import { posters } from './life/publishing/poster'
import { topUp } from './life/publishing/topUp'
import { sampleVideos } from './life/videos'
import { mapService } from './map/service'
import { members } from './members'
import { closeOverdueOrders } from './orders/lifecycle'
import { pictures } from './pictures/draw'
import { service } from './protocol/service'
import { uploads } from './protocol/uploads'
import { paymentApp } from './trades'

export const city = new Hono()
  .use(compress())
  // The city has no timers: time catches up whenever somebody asks something.
  .post('*', (_, next) => {
    closeOverdueOrders()
    return next()
  })
  .route('/api.php', service)
  .route('/map', mapService)
  .route('/pictures', pictures)
  .route('/videos/samples', sampleVideos)
  .route('/', uploads)
  .route('/demo/poster', posters)
  .route('/demo/gold', topUp)
  // A link that a resident has shared leads into the app.
  .get('/life/:page{.+}', context => context.redirect(context.req.url.replace('/life/', '/#/')))
  .get('/demo/sms', smsInbox)
  // What the host's stand-in needs to play its part.
  .route('/demo/payment-app', paymentApp)
  .get('/demo/account', context => context.json({ mobile: members()[0].mobile, passwd: members()[0].passwd }))
