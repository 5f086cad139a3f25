import type { LegalText } from './legalText';
import { since } from './legalText';
import { LEGAL_MAIL, POSTAL_ADDRESS } from './publisher';

/** Terms of service, sections 21 to 34: liability, ending, disputes and closing rules. */
export const TERMS_OF_DISPUTE: readonly LegalText[] = [
  `
## Disclaimers

**As far as the law allows, we provide the Services and all Output "as is" and "as available". We
give no warranties beyond those in these terms, whether express or implied, including warranties of
merchantability, of fitness for a particular purpose and of non-infringement.**

**We do not promise that the Services run without interruption or error, that Output is correct, or
that data is never lost.**

**Some countries do not allow these exclusions. There your rights under the law remain, and nothing
in these terms takes them away.**
`,
  `
## Limitation of liability

**Nothing in these terms limits our liability for death or injury caused by our negligence, for
fraud, for intent or gross negligence, or for anything else for which the law does not allow a
limit.**

**Apart from that, and as far as the law allows, we are not liable for indirect or consequential
damage, or for lost profit, lost business or lost data.**

**Apart from that, and as far as the law allows, our total liability for all claims in connection
with the Services is limited to the larger of two amounts: what you paid us for the Services in the
12 months before the event, or 100 US dollars.**

If you are a consumer in the European Economic Area, the United Kingdom or Switzerland, the two
paragraphs above do not apply to you. We are then liable for slight negligence only when we breach a duty
on which the contract depends, and only for the damage that could typically be foreseen.
`,
  `
## Indemnification

If you use the Services for a business, and somebody makes a claim against us because of your User
Content, your use of an Agent or your breach of these terms, you cover the damage and the reasonable
cost of our defence. We tell you of the claim without delay, and leave the defence to you if you
want it. You settle no claim in a way that binds us without our consent.

Consumers owe us compensation only under the rules of the law.
`,
  `
## Suspension and termination

You can stop using the Services, and delete your account, at any time.

We may suspend or close an account when its holder seriously or repeatedly breaks these terms, when
the law requires it, or when this is needed to protect other people or the Services. Where we can,
we warn you first, and we always give you the chance to object by writing to ${LEGAL_MAIL}.

We may also close an account that has not been used for two years, after a notice of at least 30
days.

Rules that are meant to last beyond the end of the agreement continue to apply, above all Sections
6, 13 to 16, 21 to 23 and 26 to 34.
`,
  `
## Changes to these terms

We may change these terms when the Services, the law or our business change. The date above shows
the version that you are reading, and earlier versions remain available.

We publish an important change at least 30 days before it takes effect, and announce it by e-mail or
text message if your account has an address or a number. If you do not agree with it, you can end
the agreement before that day. If you go on using the Services afterwards, the new version applies.
Where the law requires your consent, we ask for it.
`,
  `
## Governing law

The laws of the State of Delaware, United States, apply to this agreement, without its rules on the
conflict of laws. The United Nations Convention on Contracts for the International Sale of Goods
does not apply.

### Consumer rights in the EU

If you are a consumer in the European Economic Area, the United Kingdom or Switzerland, you also
keep the protection of the mandatory rules of the country in which you live. You can bring a case
before the courts of that country, and we can bring a case against you only there.
`,
  `
## Informal dispute resolution and binding arbitration

This section applies if you live in the United States, or in another country whose law allows it. It
does not apply to consumers in the European Economic Area, the United Kingdom and Switzerland.

### Talking first

Before one of us starts a formal case, that side sends the other a written description of the
problem and of the solution that it wants. Yours goes to ${LEGAL_MAIL}. We then both try in good
faith to settle the matter within 60 days. Periods of limitation stand still during that time.

### Agreement to arbitrate

If that fails, a neutral arbitrator decides the dispute with binding effect, and not a court or a
jury. This covers all disputes about the Services and these terms, including those that arose before
you accepted them. The Federal Arbitration Act governs this section.

### Rules and place

A recognised arbitration provider conducts the case under its rules for consumers, or under its
commercial rules if you use the Services for a business. Hearings take place by video or telephone,
or in the county in which you live if you prefer to appear in person.
`,
  since(
    '20260622',
    `
### Costs

The provider's rules say who pays its fees. If you are a consumer, and the fees are higher than
those of a court in which you could have sued, we pay the difference. Each side pays its own
lawyers, unless the law or the arbitrator decides otherwise.
`,
  ),
  `
### Individual claims only

**Each of us may bring claims only for itself, and not as a claimant or member in a class,
collective or representative case. The arbitrator may not join the claims of several people without
the consent of all of them.**
`,
  since(
    '20260622',
    `
### Many similar claims

If 25 or more similar claims are filed by or with the help of the same lawyers, they are heard in
groups, and each is still decided on its own. Each side picks ten cases to be heard first. Afterwards we all try to settle the remaining
ones with a mediator before the next group begins. Periods of limitation stand still for claims that
wait.
`,
  ),
  `
### Exceptions and opting out

Each of us may go to a small-claims court instead, and may ask a court to stop an infringement of
intellectual property or a misuse of the Services.

You can opt out of arbitration by writing to ${LEGAL_MAIL} within 30 days after you first accept
these terms. Give your name and the sign-in method of your account. Opting out has no disadvantage
for you. If the rule on individual claims turns out to be invalid for a claim, a court decides that
claim.
`,
  `
## Export controls

You may not use the Services where sanctions or export laws of the United States, or of the country
in which you live, forbid it. You confirm that you are not on a list of persons with whom business
is forbidden.
`,
  `
## Force majeure

Neither of us is liable for a delay or failure that is caused by events beyond reasonable control,
such as natural disasters, war, strikes, actions of authorities or the failure of public networks.
Each side does what it reasonably can to limit the effects.
`,
  `
## Assignment

You may transfer this agreement only with our consent. We may transfer it to an affiliated company,
or to a company that takes over the Services. We tell you of this in advance, and if you do not
agree, you can end the agreement.
`,
  `
## Notices

We send you notices by e-mail or by text message, to the contact details of your account. You reach
us with legal notices at the address in Section 34. A notice by e-mail counts as received on the
next working day, unless the sender learns that it did not arrive.
`,
  `
## No rights for outsiders

This agreement is between you and us. It gives no rights to anybody else, with one exception: if you
received the app from an app store, the store's operator may enforce these terms against you where
its own rules say so. The operator is not responsible for the Services.
`,
  `
## Entire agreement and order of precedence

These terms, and the documents that they refer to, are the whole agreement between us about the
Services. If documents contradict each other, a separate contract that both sides have signed comes
first, then the data processing terms of Section 17 in matters of data protection, then additional
terms for a single Service, then these terms.

If a rule is invalid, the others remain in force. If one of us does not enforce a rule at once, that
side does not give it up. Translations are for your convenience, and the English version decides as
far as the law allows.
`,
  `
## Contact

You reach the publisher of the Services at:

${POSTAL_ADDRESS}

E-mail: ${LEGAL_MAIL}
`,
];
