// The three figures of a member's invitations. Each `status` asks for the records behind its figure.

export const FIGURES = [
  {
    status: 1,
    field: 'invite_money',
    unit: '元',
    label: '已获奖励',
    help: '已获得的奖励，含红包及赏金，赏金可至“个人中心-我的赏金”中提现',
  },
  {
    status: 2,
    field: 'invite_count',
    unit: '份',
    label: '奖励在路上',
    help: '好友已注册，待TA下单后，奖励会在48小时内放入您的账户中',
  },
  { status: 3, field: 'invite_ing', unit: '人', label: '已成功邀请', help: '' },
] as const

export type InviteStatus = (typeof FIGURES)[number]['status']
