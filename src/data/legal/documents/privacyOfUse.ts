/*
 * Builds the first part of the privacy policy as an ordered array of Markdown fragments, evaluated
 * once when the module loads. Plain strings stand beside results of since, which pairs a fragment
 * with one or two date strings. An entry need not be a whole section: several open with a lower
 * heading and continue the section begun above them, so their meaning depends on their place in
 * the array. The "##" headings carry no numbers, while the prose cites sections by number, such as
 * 9, 10 and 14. Adding, removing or moving a "##" entry therefore means checking those references
 * by hand.
 */
import type { LegalText } from './legalText';
import { since } from './legalText';

/**
 * Shared by two since entries that differ in their heading: one puts "#### 8.2a " before this
 * title, the other only "#### ". The title therefore holds neither hash marks nor a number. The
 * 8.2a is typed by hand and matches the position: eighth "##" heading, after its second "###"
 * heading. If sections move, it doesn't follow. Keep the title on one line, because a line break
 * would end the Markdown heading and turn the rest into body text. Both constants must stay above
 * the array, which reads them while the module loads; declared below it, they would throw a
 * ReferenceError.
 */
const RETAILERS_TITLE = 'Retailers, product providers and affiliate partners';
/**
 * Body text for both retailer entries, so an edit here changes the wording under the numbered and
 * the unnumbered heading alike. To change just one of them, give that entry its own text. The
 * third argument of the first since call equals the first argument of the second, so change these
 * two dates together. The line break right after the opening backtick matters: each entry adds
 * "\n" after the title, and the two breaks together leave one blank line between heading and
 * paragraph. The line breaks inside the paragraph are single, so Markdown reads it as one
 * paragraph; a blank line would split it.
 */
const RETAILERS = `
If you follow a product suggestion, place an order or ask for an offer, we give the retailer,
product provider or affiliate partner what it needs for that. This is the product concerned, the
fact that you come from us, and, for an order, your contact and delivery details. We may receive a
commission, and learn for this purpose that a purchase took place.
`;

/** Privacy policy, sections 1 to 8: what we collect, why, and who receives it. */
export const PRIVACY_OF_USE: readonly LegalText[] = [
  `
This Privacy Policy explains which personal data we handle when you use our apps, games, websites
and assistants (the "Services"), what we do with it, and what you can decide about it.

The short form: you can play without an account, we collect what the Services need to work and to
pay for themselves, we measure their use from the first start, we do not sell your data for money,
and you can have your account deleted in the app.
`,
  `
## Who we are

Ferrowind Inc. ("Ferrowind", "we", "us") publishes the Services and is responsible for the personal
data described here. Sections 23 and 24 tell how to reach us.
`,
  `
## Scope

This policy covers all Services that link to it. It does not cover services of others, even when you
reach them through ours: an app store, for example, or a service that you connect. Where we handle
data for a business customer, Section 14 applies.
`,
  `
## Personal data that we collect

What we collect depends on the Services that you use. What you enter yourself is up to you, but some
features do not work without it.

### Account data

Your phone number or e-mail address, the sign-in provider that you use and the identifier that it
gives us, your display name, your language, and the settings of your account. Without an account we
keep an identifier for a guest session instead.

### Content

What you type, upload, record or create in the Services, and the answers that you receive. This
includes your conversations with assistants, the files and code that they work on, and the games
that you publish.

### Purchases and payment

What you bought, when, at which price and through which store, the store's reference for the
purchase, your balance of credits, and refunds. Card and bank details stay with the store or payment
provider.

### Device and connection

The model, system version, language, time zone and app version of your device, identifiers for the
installation and for advertising as far as your device's settings allow them, the IP address, the
country derived from it, and a token for notifications if you switch them on.

### Use and gameplay

Which screens and games you open, how long you play, levels and results, what you like or share, the
advertisements that you see, and technical measurements such as loading times and faults. Each
record names the installation. While you are signed in, it also names your account, and carries a
code that is calculated from your phone number, e-mail address or sign-in identifier.

An app begins to collect this when it is first started. It does not ask you beforehand.

### Communication

What you write to us, and our answers. Also whether a notification or e-mail was delivered.

### Connected services

If you connect another service, the data that you allow it to give us, for example a name, files or
calendar entries, and the key that keeps the connection open.
`,
  since(
    '20260622',
    `
### Pet data

If you use pet-care features: the name, species, breed, age and weight of your animal, its health,
medicines and habits, pictures and recordings of it, and the contact details of its veterinarian.
This is data about an animal, but it can say something about you too, and we protect it in the same
way.

### Derived data

Conclusions that we draw from other data, such as the kinds of games that you may like, the likely
language of a text, or signs of abuse and fraud.
`,
  ),
  `
### Sensitive data

We do not ask for data about health, beliefs, origin, sexual life or similar matters of a person. If
you put such data into the Services by yourself, we use it only to give you the answer or feature
that you asked for.
`,
  `
## Sources

We receive personal data:

- from you, when you enter it or use the Services;
- from your device and its system;
- from sign-in providers, app stores and services that you connect;
- from advertising and measurement partners, who tell us which advertisement led to an installation;
- from other users, when they mention you, invite you or share something with you.
`,
  `
## How we use personal data

We use personal data:

- to provide the Services, keep your progress and carry out your purchases;
- to sign you in, and to protect accounts, games and payments against abuse;
- to answer your questions and to inform you about changes;
- to find faults, to measure how features are used and to improve them;
- to choose games that may suit you;
- to show advertisements, limit how often they appear and measure whether they work;
- to meet legal duties, and to establish or defend legal claims.
`,
  `
## AI processing and model providers

When you use an AI feature, we send your request, and the parts of your content that it needs, to
the model that answers it. Some models run on our own systems, others at model providers who work
for us.

We have agreed with these providers that they use the data to answer you and to prevent abuse, and
not to train their general models. We ourselves train general models with your private content only
if you have agreed.

Answers are produced automatically. We do not use them to make decisions about you that have legal
or similarly serious effects.
`,
  `
## Legal bases

Where the law requires a legal basis, we rely on the following:

- our contract with you, for providing the Services, purchases and support;
- our legitimate interests, for security, for measuring and improving the Services, for learning
  which advertisement led to an installation, and for advertising that does not need your consent;
- your consent, for notifications, for personalised advertising where it is required, and for
  training with your content;
- legal duties, for example in tax law.

You can withdraw your consent at any time, as Sections 9 and 10 describe or by writing to us. What
was done before remains lawful.
`,
  `
## Who receives personal data

We do not sell personal data for money. We disclose it only as described here.

### Companies that work for us

Providers of hosting, storage, text messages, e-mail, AI models, fault analysis and customer
support. They handle data on our instructions, and only for these tasks.

### Others that you involve

Services that you connect, other users with whom you share something, and the providers of games
that you play. They receive what the feature needs, and their own privacy policies apply to what
they do with it.
`,
  since('20260622', `#### 8.2a ${RETAILERS_TITLE}\n${RETAILERS}`, '20260903'),
  since('20260903', `#### ${RETAILERS_TITLE}\n${RETAILERS}`),
  since(
    '20260903',
    `
#### Content that you choose to share

If you publish a game, send a link or post a result, everybody who can open it sees its content and
the name that you show there. Others can copy it and pass it on. You can withdraw a game that you
have published, but not a link or a result that you have sent, nor what others have copied.
`,
  ),
  `
### Advertising and measurement partners

Measurement companies receive identifiers of the device or installation, the IP address, and events
such as an installation, the start of a game, or an advertisement that was seen and what it paid.
This begins when an app is first started. Advertising networks receive identifiers and the IP
address when an advertisement is loaded. Some of these companies are responsible for this data
themselves.

### App stores and payment providers

They receive what is needed to carry out, check and refund a purchase.

### Authorities and legal matters

We disclose data when the law obliges us to, or when it is needed to protect people, to prosecute
abuse or to defend legal claims. We check every request, and give no more than it requires.

### Company changes

If we merge, or sell a part of our business, the data that belongs to it can pass to the new
operator. This policy continues to apply to it, and we tell you before another one does.
`,
];
