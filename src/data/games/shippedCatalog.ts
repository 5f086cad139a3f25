/*
 * Builds the packaged catalog once, while the module loads. Two literal tables hold what differs
 * from game to game. Each row gets its play and cover address from its key and then passes through
 * projectFeedRows, which gives it the shape of a live row. The gateway's origin is resolved before
 * any of this, and without one both lists stay empty.
 */
import { resolveGatewayOrigin } from '@/data/build/env';

import { playHostAddress } from './arcadeGame';
import { landingCoverUrl } from './catalogClient';
import { projectFeedRows, type GamehubFeedRow, type LiveFeedRow } from './catalogRows';

/** The catalog as it was when the app was packaged: what a first start shows before the gateway answers. */
type ShippedFeed = {
  _note: string;
  generatedAt: string;
  origin: string;
  /**
   * This is the stage of the feed as a whole. The rows carry their own, which may also be store or
   * internal.
   */
  stage: 'beta';
  plays: LiveFeedRow[];
  /**
   * These rows are marked hidden and kept apart from plays, so a reader of plays alone doesn't
   * come across them.
   */
  landing: LiveFeedRow[];
};

/**
 * Insists on a string key, since both addresses are made from it.
 */
type PackagedRow = GamehubFeedRow & { key: string };

/**
 * Rows run from the newest since to the oldest, and map hands them to projectFeedRows in that
 * order. No landing key stands in two rows, here or in LANDING, so a key such as king or escape
 * points to one game. Nothing in this module filters by stage: the internal row is passed on like
 * the rest.
 */
const PLAYS: PackagedRow[] = [
  {
    key: 'comet-stack',
    stage: 'beta',
    title: '彗星叠塔',
    title_en: 'Comet Stack',
    desc: '太空里没有慢动作：彗星掠过，楼层飞来，你敢叠多高？',
    desc_en:
      'Nothing is slow in space: comets streak past and floors fly in. How high dare you go?',
    category: 'casual',
    since: '2026-12-23',
    landingKeys: ['comet'],
  },
  {
    key: 'royal-vault',
    stage: 'store',
    title: '皇家金库',
    title_en: 'Royal Vault',
    desc: '金库的机关全醒了。想清楚先后顺序，让财宝稳稳落到国王手里。',
    desc_en: 'The vault is full of waking traps. Find the right order and bring the treasure home.',
    category: 'puzzle',
    since: '2026-12-22',
    landingKeys: ['vault'],
  },
  {
    key: 'kings-escape',
    stage: 'store',
    title: '国王大逃亡',
    title_en: "King's Escape",
    desc: '抽对插销，躲开岩浆和陷阱，护送小国王带着金币逃出城堡。',
    desc_en: 'Pull the right pin, dodge lava and traps, and get the little king out with his gold.',
    category: 'puzzle',
    since: '2026-12-21',
    landingKeys: ['king', 'escape'],
  },
  {
    key: 'neon-serpent',
    stage: 'store',
    title: '霓虹贪吃蛇',
    title_en: 'Neon Serpent',
    desc: '在发光的夜色里越吃越长，别咬到自己的尾巴。',
    desc_en: 'Grow longer through a glowing night, and never bite your own tail.',
    category: 'arcade',
    since: '2026-12-18',
    landingKeys: ['serpent'],
  },
  {
    key: 'sky-stack',
    stage: 'store',
    title: '云端叠塔',
    title_en: 'Sky Stack',
    desc: '看准时机落下每一层，把高塔一直叠到云上。',
    desc_en: 'Drop each floor at the right moment and build a tower above the clouds.',
    category: 'casual',
    since: '2026-12-15',
    landingKeys: ['stack'],
  },
  {
    key: 'paddle-duel',
    stage: 'store',
    title: '弹球对决',
    title_en: 'Paddle Duel',
    desc: '球越来越快，角度越来越刁。先守住，再一击制胜。',
    desc_en: 'The ball gets faster, the angles meaner. Hold your line, then strike.',
    category: 'versus',
    since: '2026-12-12',
    landingKeys: ['duel'],
  },
  {
    key: 'lost-lantern',
    stage: 'beta',
    title: '失落的灯笼',
    title_en: 'Lost Lantern',
    desc: '提着最后一盏灯笼，穿过会移动的影子，找到回家的路。',
    desc_en: 'Carry the last lantern through shadows that move, and find the way home.',
    category: 'casual',
    since: '2026-12-08',
    landingKeys: [],
  },
  {
    key: 'bridge-lab',
    stage: 'internal',
    title: '接口实验室',
    title_en: 'Bridge Lab',
    desc: '一个按钮对应一次调用，应用的每个回答都写在屏幕上。',
    desc_en: 'A button for every call a game can make, with every answer of the app on screen.',
    category: 'arcade',
    since: '2026-12-04',
    landingKeys: [],
  },
];

/** Reached by landing links only. */
const LANDING: PackagedRow[] = [
  {
    key: 'crown-run',
    stage: 'beta',
    title: '王冠快跑',
    title_en: 'Crown Run',
    desc: '王冠滚下了台阶！抽开插销，抢在怪物之前把它追回来。',
    desc_en: 'The crown is rolling down the stairs! Clear its path before the monsters catch it.',
    category: 'puzzle',
    since: '2026-11-30',
    landingKeys: ['crown', 'promo-7'],
  },
  {
    key: 'serpent-maze',
    stage: 'beta',
    title: '蛇影迷宫',
    title_en: 'Serpent Maze',
    desc: '墙壁会把路堵死。在迷宫里转身之前，先想好出口。',
    desc_en: 'Walls close in on every side. Know your way out before you turn.',
    category: 'arcade',
    since: '2026-11-24',
    landingKeys: ['maze'],
  },
  {
    key: 'moon-hop',
    stage: 'beta',
    title: '月球跳塔',
    title_en: 'Moon Hop',
    desc: '重力变轻，楼层飘着落下。在月球上叠塔，要有一点耐心。',
    desc_en: 'Low gravity, drifting floors: building on the moon takes a little patience.',
    category: 'casual',
    since: '2026-11-18',
    landingKeys: ['moon'],
  },
];

/** The addresses are those of this build's own gateway and play host. */
const withAddresses = (row: PackagedRow): GamehubFeedRow => ({
  ...row,
  playUrl: playHostAddress(row.key),
  coverUrl: landingCoverUrl(row.key),
});

/**
 * Only the lookup of the origin is guarded. An error from the addresses or the projection is not
 * taken for a missing gateway: it would come through and make the import of this module fail.
 */
function readShippedFeed(): ShippedFeed {
  // Without "as const" the stage would widen to string and no longer fit ShippedFeed. Both returns
  // spread this head, so they differ only in origin and rows.
  const head = {
    _note: 'The games of the local gateway, as its table lists them.',
    generatedAt: '2026-12-24T00:00:00.000Z',
    stage: 'beta',
  } as const;
  let origin: string;
  try {
    origin = resolveGatewayOrigin();
  } catch {
    // A build without a gateway has no games; whoever needs the gateway will say so.
    return { ...head, origin: '', plays: [], landing: [] };
  }
  // No address is made before this point, so a build without a gateway never gets that far.
  // Landing rows are copied with hidden set, and withAddresses keeps the mark; the tables
  // themselves stay unchanged.
  return {
    ...head,
    origin,
    plays: projectFeedRows(PLAYS.map(withAddresses)),
    landing: projectFeedRows(LANDING.map((row) => withAddresses({ ...row, hidden: true }))),
  };
}

/**
 * Has to stand below the tables and withAddresses: they are constants, and a call made above them
 * would throw.
 */
export const SHIPPED_FEED = readShippedFeed();
