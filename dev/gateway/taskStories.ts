/** What every user's agent has done already, told in short. */

export type Turn = {
  /**
   * Left out where nobody typed anything, as in the nightly story at the end of the list.
   */
  ask?: string;
  /** Commands that it ran; one that begins with "!" failed. */
  ran?: string[];
  /** What it said on the way. */
  aside?: string;
  /**
   * Markdown. In the stories below a turn has either an answer or an `end`, so `end` tells why
   * there is no last word.
   */
  answer?: string;
  /** Without a word the turn came to its end. */
  end?: 'failed' | 'usage-limit' | 'interrupted' | 'running';
};

export type Story = {
  name?: string;
  /**
   * An age, not a date, so a story stays equally recent whenever it is used. Fractions count: 0.05
   * is three minutes.
   */
  hoursAgo: number;
  /** Who started it: not every one is the user's own. */
  sourceKind?: string;
  /**
   * Oldest first, since later turns refer back to earlier ones: the thanks for the snake come
   * after its answer.
   */
  turns: Turn[];
};

/**
 * One answer with many kinds of Markdown: heading, numbered list, bold, italics, code block, table
 * and link. The backticks of the code block are escaped because they would end the template
 * string. Its formula adds the size before it takes the rest, since in JavaScript -1 % 12 is -1:
 * on a board 12 wide, a step left from 0 gives (0 - 1 + 12) % 12 = 11.
 */
const FINISHED = `## The walls wrap now

The snake leaves on one side and comes back on the other. I changed three things:

1. **Movement** takes the rest of a division by the board's size, so nothing can get lost outside.
2. **Collisions** look at the snake's own body only.
3. The border is drawn *dashed*, so that players see that they can pass.

\`\`\`js
head.x = (head.x + step.x + COLS) % COLS;
head.y = (head.y + step.y + ROWS) % ROWS;
\`\`\`

| Board | Before | Now |
| --- | --- | --- |
| 12 × 18 | 41 s a round | 68 s a round |
| 16 × 24 | 55 s a round | 93 s a round |

Rounds last longer, so you may want to speed the snake up a little sooner. How modulo treats negative numbers is explained [on this page](https://example.com/remainder).`;

/**
 * Text to try a Markdown view with: raw HTML, links whose scheme is not https, pictures from
 * another host and a picture inside a link. The last two parts strain parser and layout: 3000
 * quote marks nest as many levels deep, and 40 times 11 letters make one word of 440 characters
 * with no place to break.
 */
const HOSTILE = `The page that you sent is not safe to copy from. It holds, word for word:

<script>alert('hello')</script>
<img src="https://tracker.example/pixel.png" onerror="alert(1)">

- a link that runs code: [win 1000 gems](javascript:alert(1))
- one that opens another app: [call us](tel:123)
- a picture that would tell who reads this: ![a free gift](https://tracker.example/gift.png)
- the same with a link around it: [![a banner](https://tracker.example/banner.png)](intent://scan)

Nothing of it runs here. The rules of the game itself are [on its page](https://example.com/rules), and its maker answers at <maker@example.com>.

${'>'.repeat(3000)} a quote in a quote in a quote

${'unbreakable'.repeat(40)}`;

/**
 * Pairs of a wish and its answer. A wish has no capital and no full stop, because it is put into
 * the middle of two different sentences below.
 */
const WISHES = [
  ['a tower that slows enemies down', 'The **frost tower** is in. It halves their speed for 2 s.'],
  ['enemies that fly', 'Bats fly straight to the castle. Only archers and mages reach them.'],
  ['coins that drop from enemies', 'Every tenth enemy drops a coin. A tap picks it up.'],
  ['a button that starts the next wave early', 'It stands next to the clock and pays `+5` coins.'],
  [
    'a boss in every tenth wave',
    'The **troll** has 40 times the health and walks at half the speed.',
  ],
  ['the towers to turn towards their target', 'They turn within a fifth of a second, then shoot.'],
  [
    'a second map',
    'There is a valley with two roads now:\n\n- the short one through the ford\n- the long one over the bridge',
  ],
  [
    'less lag with many enemies',
    'Shots and enemies are reused instead of made anew. 400 enemies run at 60 frames a second.',
  ],
  ['sounds', 'Each tower has its own, and the game starts silent until the first tap.'],
  ['the score to be saved', 'The best wave of each map stays on the device.'],
] as const;

/**
 * None begins with "!", so all of them count as having worked. A turn below repeats the four three
 * times, which makes 12 commands a turn and 360 in the thread.
 */
const TOOLS = ['cat src/game.js', 'grep -n "tower" -r src', 'npm run build', 'npm test'];

/** Long enough for several pages, most of it the agent's own steps. */
const towerDefence: Turn[] = Array.from({ length: 30 }, (_, index) => {
  // The rest of the division goes round the ten wishes, so 30 turns use each one three times: turn
  // 13 takes wish 3. The index stays in range, and the empty defaults only satisfy the type
  // checker.
  const [wish = '', answer = ''] = WISHES[index % WISHES.length] ?? [];
  // False for turns 0 to 9, true from 10 on. The second and third round complain about the same
  // wish, and their answer puts an apology before the first one.
  const again = index >= WISHES.length;
  return {
    ask: again ? `Something is still wrong with ${wish}. Can you look again?` : `I want ${wish}.`,
    aside: 'Let me see how the game does this today.',
    ran: [...TOOLS, ...TOOLS, ...TOOLS],
    answer: again
      ? `You were right, it broke when the window was turned. Fixed.\n\n${answer}`
      : answer,
  };
});

/**
 * Each of the four values of `end` occurs once, next to answered turns, named and unnamed stories
 * and one with another source. The order is not by age: the last story is 3 hours old and follows
 * one of 200.
 */
export const STORIES: Story[] = [
  {
    hoursAgo: 0.05,
    turns: [
      { ask: 'Draw three covers for Sky Stack, bright ones', ran: ['ls art'], end: 'running' },
    ],
  },
  {
    hoursAgo: 1,
    turns: [
      {
        ask: 'Let the snake walk through the walls and come out on the other side.\nThe rest should stay as it is!',
        aside: 'The board is checked in two places. I start with the movement.',
        ran: ['ls', 'cat src/snake.js', '!npm test', 'npm test'],
        answer: FINISHED,
      },
      { ask: 'Perfect, thank you 🐍', answer: 'You are welcome. Have fun!' },
    ],
  },
  { name: 'Tower defence', hoursAgo: 5, turns: towerDefence },
  {
    hoursAgo: 26,
    turns: [
      {
        ask: 'Translate the whole game into twelve languages, please, with the texts on the pictures too',
        aside: 'There are 214 texts and 31 pictures.',
        ran: ['grep -rn "text:" src'],
        end: 'usage-limit',
      },
    ],
  },
  {
    hoursAgo: 50,
    turns: [
      { ask: 'Put the game online', ran: ['npm run build', '!npm run publish'], end: 'failed' },
    ],
  },
  {
    hoursAgo: 75,
    turns: [{ ask: 'Make everything pink', ran: ['cat src/colors.js'], end: 'interrupted' }],
  },
  {
    name: 'What a stranger sent',
    hoursAgo: 200,
    turns: [
      {
        ask: 'Somebody sent me this <b>page</b>, can I use it?\n\n![look](https://tracker.example/user.png)',
        answer: HOSTILE,
      },
    ],
  },
  {
    name: 'Nightly checks',
    hoursAgo: 3,
    sourceKind: 'exec',
    turns: [{ answer: 'All games load.' }],
  },
];
