import type { LegalText } from './legalText';
import { since } from './legalText';
import { POSTAL_ADDRESS, PRIVACY_MAIL } from './publisher';

/** Privacy policy, sections 9 to 24: keeping and protecting data, rights by country, contact. */
export const PRIVACY_OF_RIGHTS: readonly LegalText[] = [
  `
## Cookies and similar techniques

Our apps keep settings, your session and cached games in the storage of your device. Websites and
games inside the apps use cookies for the same purposes. Some of this is needed for the Services to
work.

For measurement and advertising we use identifiers. You can reset or switch off the advertising
identifier in your device's settings. Measurement begins when an app is first started, without a
question to you.

Before an app loads its first advertisement, the advertising network's form asks for your consent
where the law requires it. Without the consent that the network needs, no advertisements are shown,
and you cannot earn the rewards that come with them. To be asked again, clear the app's data in your
device's settings. This also removes what the app has saved on the device.
`,
  `
## Marketing

We may inform you about our own Services, in the app or, if you have agreed where that is required,
by notification or e-mail. You can stop this at any time, through the link in each e-mail, or by
switching off the app's notifications in your device's settings. Messages about your account or a
purchase still reach you.
`,
  `
## How long we keep data

We keep personal data as long as we need it for the purposes in Section 5:

- account data and content for as long as the account exists, and for 30 days after you ask for its
  deletion;
- the data of a guest session until it has not been used for two years;
- purchase records for as long as tax and accounting law requires, as a rule up to ten years;
- measurements and technical records for up to 24 months, and after that only without reference to
  you;
- backup copies for up to 90 days more.

What an app saves on your device, such as favourites, recently played games and your language, stays
there until you clear the app's data or remove the app, even after your account is deleted.

We keep data longer while a legal dispute needs it.
`,
  `
## Security

We encrypt data on its way, limit who may see it, keep records of access and test our systems. No
protection is perfect. If a breach puts you at risk, we inform you and the authorities as the law
requires.
`,
  `
## International transfers

We are based in the United States, and the companies that work for us are found there and in other
countries. The level of data protection may differ from that in your country.

When we transfer data from the European Economic Area, the United Kingdom or Switzerland, we rely on
a decision that the destination protects data adequately, or on the standard contractual clauses
that the authorities have approved. You can ask us for a copy.
`,
  `
## Data of business customers

If your employer or another organisation provides you with the Services, it decides on the data in
its accounts, and we handle this data on its behalf. Please turn to it with questions and requests.
Its administrators may be able to see and delete your content.
`,
  `
## Your privacy rights

Depending on where you live, you have the right:

- to learn whether we hold data about you, and to receive a copy;
- to have wrong data corrected;
- to have data deleted;
- to receive data in a common format, or to have it sent to somebody else;
- to object to a use, or to have it restricted;
- to withdraw your consent;
- to complain to an authority.

You can delete your account in the app. For everything else, corrections included, write to
${PRIVACY_MAIL}. We answer within one month, or tell you why we need longer. We may have to check
that the request comes from you. Using your rights costs nothing, and has no disadvantages for you.
`,
  `
## Notice for California

This notice is for residents of California and adds to the rest of this policy. Residents of other
states of the United States with similar laws can use the same rights in the same way.

### What we collect

In the past 12 months we have collected these categories of the California Consumer Privacy Act:
identifiers, customer records, commercial information, internet and network activity, approximate
location, and audio and visual information that you upload. Section 3 describes them in detail.
`,
  since(
    '20260622',
    'The derived data that Section 3 describes belongs to one more category, inferences.',
  ),
  `
### Sources and purposes

Section 4 names the sources, and Section 5 the purposes, of each category.

### Disclosure, sale and sharing

We disclose the categories above to the recipients in Section 8. We do not sell personal data for
money. Giving identifiers and network activity to advertising partners can count as "selling" or
"sharing" under the law. We do not knowingly do this with the data of people under 16.

### Your rights

You can ask which data we have collected about you, have it corrected or deleted, and receive a
copy. You can object to selling and sharing. We do not treat you differently because you use these
rights.

### How to make a request

Write to ${PRIVACY_MAIL}. To object to selling and sharing you can also switch off the advertising
identifier in your device's settings. Somebody else can act for you with your written permission. We
confirm a request within 10 working days, and answer it within 45 days.

### Sensitive data and retention

We use sensitive personal information only for purposes that the law allows without a right to limit
them. Section 11 tells how long we keep each kind of data.
`,
  `
## European Economic Area and United Kingdom

Ferrowind Inc. is the controller of your data. Section 7 names the legal bases, and Section 13 the
safeguards for transfers.

You can object at any time, on grounds that arise from your situation, to uses that are based on our
legitimate interests. You can object to direct marketing without giving any grounds.

You can complain to the data protection authority of the place where you live or work, or where you
believe that the law was broken.
`,
  `
## Notice for Australia

### Collection and use

We handle personal information in line with the Australian Privacy Principles. If you do not give us
what a feature needs, we may not be able to provide it. Where it is practical, you can use the
Services without giving your name.

### Disclosure overseas

Recipients of your information are likely to be in the United States, the European Union and
Singapore. We take reasonable steps to make sure that they respect the Principles.

### Complaints

Write to ${PRIVACY_MAIL} first. We answer within 30 days. If you are not satisfied, you can turn to
the Office of the Australian Information Commissioner.
`,
  `
## Notice for South Korea

### Retention and destruction

We destroy personal information without delay once its purpose is met or its period has ended.
Electronic files are deleted in a way that does not allow them to be restored. What the law requires
us to keep, such as records of contracts and payments for five years, is stored apart.

### Processing abroad

Your information is sent over the network to the United States when you use the Services, and is
stored and processed there by us and by the companies that work for us, for the purposes in Section
5 and for the periods in Section 11. You can refuse this by not using the Services, or by deleting
your account.

### Rights and responsible person

You, or your legal representative, can ask to see, correct or delete your information, or to stop
its use. The person in charge of data protection can be reached as described in Section 24. Children
under 14 may use the Services only if their legal representative consents.
`,
  `
## Children

The Services are not meant for children under 13, or under the higher age at which a child may agree
to the use of its data where it lives. We do not knowingly collect data from younger children
without a parent's consent.

If you believe that a child has given us data without this consent, write to ${PRIVACY_MAIL}, and we
delete it.
`,
  `
## Links to others

The Services contain links to pages and apps of others. We are not responsible for how they handle
data. Please read their own policies.
`,
  `
## Changes to this policy

We change this policy when the Services or the law change. The date above shows the version that you
are reading, and earlier versions remain available. We publish important changes before they take
effect, announce them by e-mail or text message if your account has an address or a number, and ask
for your consent where the law requires it.
`,
  `
## Contact

The publisher of the Services is:

${POSTAL_ADDRESS}

E-mail: ${PRIVACY_MAIL}

## Data-protection contact

For requests about your personal data, and to reach the person in charge of data protection, write
to ${PRIVACY_MAIL} with the subject "Data protection".
`,
];
