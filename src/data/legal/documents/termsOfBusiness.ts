import type { LegalText } from './legalText';
import { since } from './legalText';
import { LEGAL_MAIL } from './publisher';

/** Terms of service, sections 10 to 20: buying, rights, privacy and how the Services run. */
export const TERMS_OF_BUSINESS: readonly LegalText[] = [
  `
## Orders, Digital Products and payment

We show the price of a Digital Product, with taxes where the law requires it, before you buy. Your
order is an offer, and the contract is made when we confirm the purchase or provide the product.

When you buy through an app store, the store takes your payment, and its terms apply to payment and
refunds as well. If a payment fails or is reversed, we may take back what was bought with it.

Digital Products are licensed to you for personal use within the Services. They are not sold to you
as property, and they cannot be exchanged for money or passed on to others. Your rights under the
law to return a product and to be refunded remain.

If a product is missing or faulty, write to ${LEGAL_MAIL}. We will provide or correct it, or refund
you as the law requires. You can also ask for a refund at the app store where you bought it.
`,
  since(
    '20260903',
    `
### Virtual credits and in-service items

Some Services use virtual credits, such as gems, and items that you get for them. They have no value
in money outside the Services, and they are not a deposit, a means of payment or a financial
product.

Before you spend credits on an item of a game, we ask you and show you a price. As long as you have
not bought the item before, this is the price that the game names. Our servers set the price that is
charged, and it may be another one; if it is higher, the app tells you in the game. After that, the
app shows the price that was charged last, as far as your device has kept it.

The balance that our servers hold is the one that counts. If it is wrong because of a technical
fault, we correct it.

Credits that you have bought do not expire as long as your account exists and the Service in
question is offered. Credits that you were given for free may expire, and we tell you when. If we
end a Service for good, we announce it in time for you to use your credits, and we refund bought
credits that are left.

When you delete your account, unused credits and items are lost once the 30 days of Section 2 are
over.
`,
  ),
  `
### EU withdrawal rights

If you are a consumer in the European Economic Area, the United Kingdom or Switzerland, you can
withdraw from a purchase within 14 days without giving a reason. Tell us so in a clear statement,
for example by e-mail to ${LEGAL_MAIL}, or use the form that the app store offers.

The right ends early for digital content that is provided at once, if you have expressly agreed to
this and have confirmed that you thereby lose the right. For services that have begun at your
request you pay for the part that was provided before you withdrew.

After a withdrawal we refund you within 14 days, by the means of payment that you used.
`,
  `
## Subscriptions, renewal and trials

A subscription runs for the period that you choose, and renews for the same period until you cancel
it. We tell you the price and the period before you subscribe.

You can cancel at any time, in the app store or wherever you subscribed. The subscription then runs
until the end of the period that is paid for. Removing the app does not cancel it.

A free trial turns into a paid subscription when it ends, unless you cancel before. We may limit
trials to one for each person.

If we raise the price, we tell you at least 30 days ahead. The new price applies from the next
renewal, and only if you agree to it where the law requires your consent.
`,
  `
## Outside Services and integrations

You can connect Outside Services, and some games and pages come from other providers. Their own
terms and privacy policies apply to what you do there.

When you connect an Outside Service, you allow us to exchange data with it as far as the connection
needs. You can end the connection at any time. We do not control Outside Services, and cannot
promise that they stay available or keep working with ours.
`,
  `
## Confidentiality

If one of us gives the other information that is marked as confidential, or that is plainly meant to
be, the other protects it with reasonable care, uses it only for the purpose of this agreement, and
shows it only to people who need it and are bound to secrecy.

This does not cover information that is public, that the receiver already knew or found
independently, or that has to be disclosed by law. Where it is allowed, the receiver announces such
a disclosure in advance.
`,
  `
## Intellectual property

The Services, with their software, design, pictures, music, names and logos, belong to us or to
those who have licensed them to us. You may use them as these terms allow. You receive no further
rights.

### Complaints

If you believe that something in the Services infringes your rights, write to ${LEGAL_MAIL} and tell
us:

- which work or right of yours is concerned;
- where in the Services the material is found;
- how we can reach you;
- that you believe in good faith that the use is not allowed, and that your statements are correct;
- your name, as your signature, and whether you are the owner or act for the owner.

We look into every complete complaint, remove what infringes and inform the user who posted it. That
user can object. We close the accounts of users who infringe repeatedly.
`,
  `
## Rights in AI output

As between you and us, and as far as the law allows, Output belongs to you once you have met these
terms. We transfer to you whatever rights we may have in it.

The law may give no protection to something that an AI has made, and other users may receive similar
Output. We therefore cannot promise that you can stop others from using something like it.
`,
  `
## Feedback

If you send us ideas or suggestions, we may use them freely and without payment. Please do not send
us ideas that you want to keep to yourself.
`,
  `
## Privacy

Our Privacy Policy explains which personal data we handle, and why. It is part of the information
that you receive about the Services, and not a declaration of consent.

### International transfers

We are based in the United States, and we work with companies in several countries. Your data may
therefore be handled outside the country in which you live. The Privacy Policy describes the
safeguards that we use.

### Processing for customers in the EU

If you use the Services for an organisation, and we handle personal data for it that is subject to
European data protection law, we do so on its instructions. In that case our data processing terms
apply, which we send you on request. They prevail over these terms in matters of data protection.
`,
  `
## Security

We protect the Services with technical and organisational measures that fit the risk. No system is
free of gaps. If you find one, tell us at ${LEGAL_MAIL}, give us reasonable time to close it, and do
not use it to reach other people's data.
`,
  `
## Beta features

We mark features that are still being tried out. They can contain faults, change or disappear, and
they may have limits of their own. Do not rely on them for anything important.
`,
  `
## Availability

We work to keep the Services running, but they can fail or be slow, for example during maintenance
or when a network is down. We may limit use where this is needed to keep the Services stable for
everybody.

If we end a Service that you have paid for, we tell you in advance where we can, and refund the part
that you can no longer use.
`,
];
