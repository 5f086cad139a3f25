/*
 * Turns audit log codes into English labels, in three groups: the event recorded, its outcome, and
 * whether a member or a service acted.
 */
import type { Texts } from '../texts';

/**
 * The part after `set.org.audit.ev.` is an event code with its own dots and underscores, as in
 * `organization.member.invite`. Keep it exact, since a lookup built from the code finds nothing if
 * the spelling differs.
 */
export const orgAuditMessages: Texts = {
  'set.org.audit.ev.audit.query': 'Queried audit log',
  'set.org.audit.ev.organization.member.invite': 'Invited member',
  'set.org.audit.ev.organization.member.role': 'Changed member role',
  'set.org.audit.ev.organization.authorize': 'Organization authorization',
  'set.org.audit.ev.service_identity.token.issue': 'Issued service token',
  'set.org.audit.ev.seat.assign': 'Assigned seat',
  'set.org.audit.ev.seat.release': 'Released seat',
  'set.org.audit.ev.billing.query': 'Queried billing',
  'set.org.audit.ev.pool.topup': 'Pool top-up',
  'set.org.audit.ev.allocation.assign': 'Allocated credits',
  'set.org.audit.ev.allocation.revoke': 'Revoked credits',
  'set.org.audit.outcome.success': 'Success',
  'set.org.audit.outcome.denied': 'Denied',
  'set.org.audit.outcome.failed': 'Failed',
  'set.org.audit.outcome.noop': 'No change',
  'set.org.audit.actor.user': 'Member',
  'set.org.audit.actor.service': 'Service',
};
