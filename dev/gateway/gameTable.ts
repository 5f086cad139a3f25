/**
 * Holds the games of the local world as plain data: what the feed says about each one, which file
 * its page is read from and with which status that page is answered. The feed, the page host and
 * the tests work on copies of these entries in a map by slug, so a change made while the gateway
 * runs does not reach the table. Slugs become part of host names such as `play-sky-stack`, so they
 * have to stay valid there.
 */
export type GameEntry = {
  /** The page's file under dev/games; several games share one and differ by their settings. */
  file: string;
  /**
   * The feed sends the Chinese text as `title` and the English one as `title_en`. A generated copy
   * adds its round to both, as in "Sky Stack 2".
   */
  title: string;
  titleEn: string;
  desc: string;
  descEn: string;
  category: 'arcade' | 'casual' | 'puzzle' | 'versus';
  /**
   * Decides who sees the game in the feed. `store` games pass the stage filters for everyone,
   * `beta` games drop out when the feed is asked for `stage=store`, and `internal` ones also need
   * the internal build header. With `stage=store` that header adds nothing.
   */
  stage: 'internal' | 'beta' | 'store';
  /** Hidden games are reached by landing links only. */
  hidden: boolean;
  /**
   * Counted back from the moment of the request, so a game keeps its age however long the gateway
   * is in use: 3 gives a `since` date three days ago. Generated copies add 40 days per round, so
   * the first copy of that game, in round 2, is 83 days old.
   */
  listedDaysAgo: number;
  /**
   * Passed on in the feed as they are. Generated copies get an empty list, so they never share a
   * key with their original.
   */
  landingKeys: string[];
  /**
   * From 300 up, the error page is sent and the file is not read; below that, a file that cannot
   * be read still ends in a 404. The feed does not look at this value, so `lost-lantern` is listed
   * although its page is gone.
   */
  pageStatus: number;
  /** The game whose page and pictures this one has. */
  copyOf?: string;
};

/** Every game of the local world by slug, in the catalog's order. */
export const GAME_TABLE: Record<string, GameEntry> = {
  'kings-escape': {
    file: 'kings-escape.html',
    title: '国王大逃亡',
    titleEn: "King's Escape",
    desc: '抽对插销，躲开岩浆和陷阱，护送小国王带着金币逃出城堡。',
    descEn: 'Pull the right pin, dodge lava and traps, and get the little king out with his gold.',
    category: 'puzzle',
    stage: 'store',
    hidden: false,
    listedDaysAgo: 3,
    landingKeys: ['king', 'escape'],
    pageStatus: 200,
  },
  'neon-serpent': {
    file: 'neon-serpent.html',
    title: '霓虹贪吃蛇',
    titleEn: 'Neon Serpent',
    desc: '在发光的夜色里越吃越长，别咬到自己的尾巴。',
    descEn: 'Grow longer through a glowing night, and never bite your own tail.',
    category: 'arcade',
    stage: 'store',
    hidden: false,
    listedDaysAgo: 6,
    landingKeys: ['serpent'],
    pageStatus: 200,
  },
  'sky-stack': {
    file: 'sky-stack.html',
    title: '云端叠塔',
    titleEn: 'Sky Stack',
    desc: '看准时机落下每一层，把高塔一直叠到云上。',
    descEn: 'Drop each floor at the right moment and build a tower above the clouds.',
    category: 'casual',
    stage: 'store',
    hidden: false,
    listedDaysAgo: 9,
    landingKeys: ['stack'],
    pageStatus: 200,
  },
  'paddle-duel': {
    file: 'paddle-duel.html',
    title: '弹球对决',
    titleEn: 'Paddle Duel',
    desc: '球越来越快，角度越来越刁。先守住，再一击制胜。',
    descEn: 'The ball gets faster, the angles meaner. Hold your line, then strike.',
    category: 'versus',
    stage: 'store',
    hidden: false,
    listedDaysAgo: 12,
    landingKeys: ['duel'],
    pageStatus: 200,
  },
  'royal-vault': {
    file: 'kings-escape.html',
    title: '皇家金库',
    titleEn: 'Royal Vault',
    desc: '金库的机关全醒了。想清楚先后顺序，让财宝稳稳落到国王手里。',
    descEn: 'The vault is full of waking traps. Find the right order and bring the treasure home.',
    category: 'puzzle',
    stage: 'store',
    hidden: false,
    listedDaysAgo: 2,
    landingKeys: ['vault'],
    pageStatus: 200,
  },
  'comet-stack': {
    file: 'sky-stack.html',
    title: '彗星叠塔',
    titleEn: 'Comet Stack',
    desc: '太空里没有慢动作：彗星掠过，楼层飞来，你敢叠多高？',
    descEn: 'Nothing is slow in space: comets streak past and floors fly in. How high dare you go?',
    category: 'casual',
    stage: 'beta',
    hidden: false,
    listedDaysAgo: 1,
    landingKeys: ['comet'],
    pageStatus: 200,
  },
  'bridge-lab': {
    file: 'bridge-lab.html',
    title: '接口实验室',
    titleEn: 'Bridge Lab',
    desc: '一个按钮对应一次调用，应用的每个回答都写在屏幕上。',
    descEn: 'A button for every call a game can make, with every answer of the app on screen.',
    category: 'arcade',
    stage: 'internal',
    hidden: false,
    listedDaysAgo: 20,
    landingKeys: [],
    pageStatus: 200,
  },
  'lost-lantern': {
    file: 'kings-escape.html',
    title: '失落的灯笼',
    titleEn: 'Lost Lantern',
    desc: '提着最后一盏灯笼，穿过会移动的影子，找到回家的路。',
    descEn: 'Carry the last lantern through shadows that move, and find the way home.',
    category: 'casual',
    stage: 'beta',
    hidden: false,
    listedDaysAgo: 16,
    landingKeys: [],
    pageStatus: 404,
  },
  'crown-run': {
    file: 'kings-escape.html',
    title: '王冠快跑',
    titleEn: 'Crown Run',
    desc: '王冠滚下了台阶！抽开插销，抢在怪物之前把它追回来。',
    descEn: 'The crown is rolling down the stairs! Clear its path before the monsters catch it.',
    category: 'puzzle',
    stage: 'beta',
    hidden: true,
    listedDaysAgo: 24,
    landingKeys: ['crown', 'promo-7'],
    pageStatus: 200,
  },
  'serpent-maze': {
    file: 'neon-serpent.html',
    title: '蛇影迷宫',
    titleEn: 'Serpent Maze',
    desc: '墙壁会把路堵死。在迷宫里转身之前，先想好出口。',
    descEn: 'Walls close in on every side. Know your way out before you turn.',
    category: 'arcade',
    stage: 'beta',
    hidden: true,
    listedDaysAgo: 30,
    landingKeys: ['maze'],
    pageStatus: 200,
  },
  'moon-hop': {
    file: 'sky-stack.html',
    title: '月球跳塔',
    titleEn: 'Moon Hop',
    desc: '重力变轻，楼层飘着落下。在月球上叠塔，要有一点耐心。',
    descEn: 'Low gravity, drifting floors: building on the moon takes a little patience.',
    category: 'casual',
    stage: 'beta',
    hidden: true,
    listedDaysAgo: 36,
    landingKeys: ['moon'],
    pageStatus: 200,
  },
};
