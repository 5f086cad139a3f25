/** Who publishes the app, as the English documents name it. A release confirms address and mailboxes. */
export const LEGAL_MAIL = 'legal@ferrowind.example';
export const PRIVACY_MAIL = 'privacy@ferrowind.example';

export const POSTAL_ADDRESS = `
**Ferrowind Inc.**\\
418 Larkspur Road, Suite 200\\
Wilmington, Delaware 19801, United States
`.trim();
