/*
 * Answers the app's request for the user agreement with a fixed sample text in HTML, the same for
 * each caller and without signing in.
 */
import type { Calls } from '../protocol/call'

const content = `
<h1>Lumetra 用户协议</h1>
<p>欢迎来到 Lumetra。这是演示城市的<b>示例文本</b>，不是一份真实的协议。</p>
<h2>一、账号</h2>
<p>手机号通过短信验证后即自动注册。请保管好密码和验证码，<b>不要告诉任何人</b>，包括自称客服的人。</p>
<h2>二、发布内容</h2>
<ul>
  <li>帖子、评论和评价应当真实、友善。</li>
  <li>不发布违法信息，不泄露他人的隐私。</li>
  <li>被举报的内容经核实后会被下架。</li>
</ul>
<h2>三、下单与支付</h2>
<p>商品价格、配送费和优惠以提交订单时的页面为准。超时未支付的订单会自动取消；退款按原路退回。</p>
<h2>四、个人信息</h2>
<p>位置只用来推荐附近的商家和计算配送距离。你可以随时在“个人资料”里修改头像、昵称和手机号。</p>`

export const agreementCalls: Calls = { 'client/app/agreement': () => ({ detail: { content } }) }
