import { makerMailDomain } from '@/brands/makerWeb';

/** Who publishes the app, as the documents name it. A release confirms address and mailboxes. */
export const LEGAL_MAIL = `legal@${makerMailDomain}`;
export const PRIVACY_MAIL = `privacy@${makerMailDomain}`;

export const POSTAL_ADDRESS = `
**Ferrowind Inc.**\\
418 Larkspur Road, Suite 200\\
Wilmington, Delaware 19801, United States
`.trim();
