import type { LegalText } from './legalText';
import { since } from './legalText';

/** Terms of service, sections 1 to 9: what we offer, and how it may be used. */
export const TERMS_OF_USE: readonly LegalText[] = [
  `
These Terms of Service are an agreement between you and Ferrowind Inc. ("Ferrowind", "we", "us").
They cover every app, game, website and assistant that we publish and that links to them. Together
we call these the "Services".

By using the Services you accept these terms. If you do not accept them, do not use the Services. If
you use the Services for a company or another organisation, you accept these terms for it and
confirm that you are allowed to do so.

Section 27 says how disputes between us are settled. For many users outside the European Economic
Area, the United Kingdom and Switzerland it requires individual arbitration instead of a court case.
Please read it with care.
`,
  `
## The Services

The Services let you play games inside our apps, keep your purchases across devices, and work with
assistants that use artificial intelligence ("AI"). Which of them you can use depends on the app
that you have installed, on your country and on your plan.

The Services change over time. We add games and features, improve them and sometimes retire them.
Where a change takes away something that you have paid for, Sections 10, 11 and 20 say what you can
expect.

Some games are made by other developers or by other users. We show them to you and run them inside
our apps, but we do not check every one of them before it appears.
`,
  `
## Eligibility and accounts

You must be at least 13 years old to use the Services, or older where your country sets a higher age
for agreeing to the use of your data online. If you are not yet of age where you live, a parent or
guardian must agree to these terms for you and is responsible for what you do and buy.

You can use many of the Services without signing in. We then keep a guest session for your device,
and what belongs to it can be lost when you remove the app or change the device. With an account
your purchases and your balance follow you. Favourites, recently played games and what a game saves
stay on the device in either case.

If you open an account:

- give us correct details, and write to us when they change;
- keep your sign-in methods and one-time codes to yourself;
- do not sell, lend or hand over the account;
- tell us without delay when you believe that somebody else is using it.

You are responsible for what happens through your account, unless it happened through no fault of
yours. You can delete your account in the app at any time. We keep it for 30 days in case you change
your mind, and signing in again within that time brings it back. If you have the account through
Google Play Games, you bring it back in the app on the device that you deleted it on.
`,
  `
## Definitions

In these terms:

- "Input" is what you give to the Services: text, files, pictures, recordings, code and
  instructions;
- "Output" is what an AI feature produces from your Input;
- "User Content" is your Input together with everything else that you create, upload or publish with
  the Services, games included;
- "Agent" is an AI feature that can carry out several steps on its own, such as working with files,
  running code or using another service for you;
- "Digital Products" are subscriptions, credits, in-game items and other things that we sell in
  electronic form;
- "Outside Service" is a service that we do not run, even when you reach it through ours.
`,
  `
## AI output and human review

AI features estimate what a useful answer looks like. Output can be wrong, incomplete or out of
date, and it can sound certain all the same. The same question can bring different answers, and
other users may receive Output like yours.

Check Output before you rely on it, and have a qualified person review it wherever a mistake could
harm somebody or cost money. Output is not medical, veterinary, legal, tax or financial advice.

Do not use Output as the only ground for a decision that has a legal or similarly serious effect on
a person, for example about work, credit, housing, insurance, schooling or health care.
`,
  `
## AI agents and authorised actions

An Agent acts on your instructions and within the access that you give it. What it does within that
access counts as done by you. You decide which accounts, files and devices it may reach, and you can
take the access back at any time.

We may ask you to confirm a step before an Agent takes it. Read what you are asked to confirm. If
you let an Agent go on without asking, you accept the risk that it misunderstands you.

Do not give an Agent access to anything that you are not allowed to use yourself, and keep copies of
data that you cannot afford to lose.
`,
  since(
    '20260903',
    `
### Acting for you towards merchants and other parties

Where a feature offers it, you can ask an Agent to deal with merchants, service providers and other
parties for you, for example to compare offers, fill in a form, book an appointment or place an
order. We pass on your wishes as your messenger. We are not the seller, and we are not a party to
the contract that you make.

Before an order that costs money is placed, we show you what is ordered, from whom and at what
price, and ask for your approval. The merchant's own terms apply to the order, including those on
delivery, returns and refunds. Turn to the merchant first when something is wrong with it.

You allow us to give the other party what it needs to deal with your request, such as your name,
your contact details and the content of the request.
`,
  ),
  since(
    '20260622',
    `
### Pet-care features

Some Services help you to look after an animal. For these the following applies as well:

1. The features give general information. They do not diagnose, treat or prescribe, and they do not
replace a visit to a veterinarian.

2. In an emergency, contact a veterinarian or an animal hospital at once. Do not wait for an answer
from the Services.

3. Reports and reminders depend on what you enter. Keep your animal's age, weight, medicines and
allergies up to date.

4. Ask a veterinarian before you change food, medicine or treatment because of something that you
read in the Services.

5. Pictures and recordings of an animal can mislead. A symptom that is not found in them can still
be there.

6. You confirm that you own the animal or may act for its owner.

7. When you share an animal's profile with family members or carers, they see what it contains until
you end the sharing.

8. Product suggestions are not a medical recommendation. Where we are paid for a suggestion, we mark
it.

9. Veterinarians, shops and insurers that you reach through the features are independent of us and
answer for their own services.

10. Do not use the features to harm an animal, or to get around the rules on medicines for animals.
`,
  ),
  since(
    '20260622',
    `
### AI-employee and coding features

Some Services give you Agents that take on recurring tasks or write and run code. For these the
following applies as well:

1. An "AI employee" is software. It is not a person, not our staff, and not an employee or
representative of anybody in the sense of the law.

2. You set its tasks, and you supervise the results as you would supervise a new colleague's.

3. Tell people who deal with it that they are dealing with an AI, unless that is obvious.

4. Do not let it sign contracts, dismiss or hire people, or make payments without a person who
approves each case.

5. Code that it writes can contain errors and security gaps. Review and test the code before you use
it.

6. Code can resemble existing code. You are responsible for checking whether a licence applies to
it.

7. Commands run with the rights that you grant. Use a separate environment for work that could
damage data or systems.

8. Keep passwords, keys and other secrets out of instructions and files, unless a feature is made to
hold them.

9. When you connect a computer of your own, make sure that it may be used in this way, and that its
owner agrees.

10. We may limit running time, storage and network access, and stop a task that endangers the
Services or other people.
`,
  ),
  `
## User Content and licence

Your User Content stays yours. You need the rights to whatever you upload, and you are responsible
for it.

You give us a worldwide, non-exclusive, royalty-free licence to store, copy, adapt, display and
transmit your User Content as far as this is needed to run the Services, to keep them safe and to do
what you ask for. The licence covers the companies that work for us, and it ends when the content is
deleted, apart from backup copies that expire in turn.

If you publish something, a game for example, you also allow us to show it to other users inside and
outside the Services, to describe it and to advertise it, and you allow other users to use it as the
Services provide. You can withdraw what you have published. Copies that others have already shared
or built upon may remain.

We may remove User Content that breaks these terms or the law. Where the law requires it, we tell
you why and how you can object.
`,
  `
## Data use and AI training

We use your Input and Output to answer you, to keep your history available to you, to prevent abuse
and to find and correct faults.

We do not use your private Input and Output to train general AI models, unless you have agreed to it.
You can withdraw that agreement for the future.

We may use figures that no longer say anything about a person, such as how often a feature is used,
to improve the Services.
`,
  `
## Restricted data

Unless we have agreed to it in a separate written contract, do not put any of the following into the
Services:

- health records that are subject to special laws on medical confidentiality;
- payment card numbers, bank access data and passwords, except in fields that are made for them;
- numbers of identity documents, and biometric data that identifies a person;
- personal data of children, beyond what an account of their own needs;
- classified information, and information whose export is controlled.

We may delete such data when we find it.
`,
  `
## Acceptable use

Use the Services fairly and within the law. In particular, do not:

- harm, threaten, harass or deceive other people, or take part in the sexual exploitation of minors;
- infringe copyrights, trade marks, privacy or other rights;
- create or spread malicious software, spam or fraudulent offers;
- pass Output off as the work or the words of a person when this misleads others to their harm;
- break into the Services or other systems, or get around limits, payments or safety measures;
- cheat in games, use automated play, or trade accounts, credits or items outside the Services;
- copy, take apart or rebuild the Services, except where the law allows it in spite of this rule;
- collect data from the Services by automated means without our written permission;
- use Output to develop a model that competes with the AI features of the Services.

If you see something that breaks these rules, please report it to us at the e-mail address in
Section 34.
`,
];
