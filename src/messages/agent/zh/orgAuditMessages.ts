/*
 * Simplified Chinese labels for an organization's audit log: what happened, how it ended and who
 * acted.
 */
import type { Texts } from '../texts';

/**
 * The part after 'ev.' is itself a dotted name of varying length, as in 'seat.assign' and
 * 'service_identity.token.issue', so splitting a key at its dots gives no fixed number of parts.
 */
export const orgAuditMessages: Texts = {
  'set.org.audit.ev.audit.query': '查询审计日志',
  'set.org.audit.ev.organization.member.invite': '邀请成员',
  'set.org.audit.ev.organization.member.role': '修改成员角色',
  'set.org.audit.ev.organization.authorize': '组织授权',
  'set.org.audit.ev.service_identity.token.issue': '签发服务令牌',
  'set.org.audit.ev.seat.assign': '分配席位',
  'set.org.audit.ev.seat.release': '释放席位',
  'set.org.audit.ev.billing.query': '查询账单',
  'set.org.audit.ev.pool.topup': '池入账',
  'set.org.audit.ev.allocation.assign': '拨给额度',
  'set.org.audit.ev.allocation.revoke': '回收额度',
  'set.org.audit.outcome.success': '成功',
  'set.org.audit.outcome.denied': '已拒绝',
  'set.org.audit.outcome.failed': '失败',
  'set.org.audit.outcome.noop': '无变更',
  'set.org.audit.actor.user': '成员',
  'set.org.audit.actor.service': '服务',
};
