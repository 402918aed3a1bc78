/*
 * Holds the suits of the anecdotes as plain recipes, with the talents that their cards learn and
 * the landscape for each quality. A suit carries the quality and tone that its cards share, while
 * a card adds its name, picture and tale. The small helpers at the top fill in what repeats: `on`
 * the page and master, `tale` a card without a gift. Creatures that stand for a whole suit are
 * kept as constants, so that the suit and its card are drawn from one recipe. Order matters in
 * `SUITS` and `TALENTS`, because numbers are derived from positions.
 */
import { AnecdoteMaster, AnecdotePage } from "@/collection/anecdote/protocol";
import type { AttributeTemp } from "@/core/config/rows";
import { fireCrane, torchDragon, wiseBeast } from "../../advance/looks/seaPets";
import { stillOf } from "../../advance/looks/showpiece";
import type { Tone } from "../../art/color";
import type { Subject } from "../../art/icon";
import { pinkLotus, redCandle } from "../../art/keepsakes";
import type { Mood } from "../../art/recipes/backdrop";
import { beast } from "../../world/creatures/beast";
import { butterfly } from "../../world/creatures/butterfly";
import { crane } from "../../world/creatures/crane";
import { elephant } from "../../world/creatures/elephant";
import { lantern, parasol } from "../../world/creatures/haunts";
import { bird } from "../../world/creatures/hillFolk";
import { owl } from "../../world/creatures/owl";
import { qilin } from "../../world/creatures/qilin";
import { creatureStill } from "../../world/creatures/recipes";
import { crowned, haloed, winged } from "../../world/creatures/regalia";
import { sprite } from "../../world/creatures/sprite";
import { carp, serpent, turtle } from "../../world/creatures/waterFolk";
import { whale } from "../../world/creatures/whale";
import { dollCard } from "../../world/doll/pictures";

export interface TaleRecipe {
  /**
   * Used for the card's row, its good and the upright lettering, so a new name reaches all three.
   */
  name: string;
  /**
   * Either the name of a known icon, such as "sundial", or a drawn picture, such as the result of
   * `creatureStill`.
   */
  art: Subject;
  /**
   * Appears in the card's row and again as the first line of the good's description, where a line
   * about activating the card follows it.
   */
  tale: string;
  /** What it gives in place of its suit's usual attributes, whatever its star. */
  gift?: AttributeTemp;
}

/** Where the cards of a suit are found and activated: the names that the player reads, and the links that lead there. */
export interface SuitHome {
  /**
   * Set into the sentence of the good's description that says where to activate the card.
   */
  page: string;
  /**
   * Becomes the good's `fucjumpid`, so it has to lead to the page named above.
   */
  jump: number;
  /**
   * The wording for where the card is found; `sourceJump` is the link that belongs to it.
   */
  source: string;
  /** Where that is, unless it is on the same page. */
  sourceJump?: number;
}

/**
 * `addSuit` reads this. Whatever concerns the suit as a whole stands here, and its cards have no
 * quality or tone of their own.
 */
export interface SuitRecipe {
  /**
   * The relic master does more than label the suit: it changes the master type of the cards, the
   * form of their cost and the tab they link to, and adds the bonus of the last step.
   */
  master: typeof AnecdoteMaster.Suit | typeof AnecdoteMaster.RelicSuit;
  /**
   * For a suit that is not of relics and has no `home`, this number is also used as the tab to
   * jump to, so it must be valid as both.
   */
  page: number;
  name: string;
  /**
   * Shown on each step, except the last one of a relic suit, where the bonus text takes its place.
   */
  tale: string;
  /**
   * Runs from 4 to 7, the range that the relic bonuses and `QUALITY_MOODS` cover. It sets the
   * worth of the attributes, the number of talents and whether the goods count as rare.
   */
  quality: number;
  tone: Tone;
  art: Subject;
  /** It comes to light with the first of its cards. */
  isSecret?: boolean;
  /** By default its cards drop on the road, and belong to the anecdotes. */
  home?: SuitHome;
  /**
   * Their number is also the number of the suit's steps. At most ten fit before the numbers run
   * into those of the next suit.
   */
  cards: readonly TaleRecipe[];
}

/**
 * Sets no `gift`. A card that has one is written out as an object, as 谛听 is below.
 */
export const tale = (name: string, art: Subject, words: string): TaleRecipe => ({ name, art, tale: words });
/**
 * The result is spread into a suit, which gives it `page` and `master` in one go.
 */
const on = (page: number, master: SuitRecipe["master"] = AnecdoteMaster.Suit) => ({ page, master });

const mountains = on(AnecdotePage.Mountains);
const tales = on(AnecdotePage.Tales);
const beasts = on(AnecdotePage.Beasts);
/**
 * The one group that has to name its master, since `on` falls back to the ordinary suit.
 */
const relics = on(AnecdotePage.Relics, AnecdoteMaster.RelicSuit);

/**
 * Colours for the doll of 画中人, as 0xRRGGBB; sash and eyes share one violet.
 */
const PAINTED_ROBE = { robe: 0xf6c8dc, trim: 0xffffff, sash: 0x8c5ac8, hair: 0x2f2a44, eyes: 0x8c5ac8 };

// Those who stand for their suit as well.
const nineTails = beast(0xfff4f6, { brushes: 9, mark: 0xf0508c, pale: 0xffffff, eyes: 0xe83c78 });
/** Aside, so that a card shows all of its tails. */
const foxStill = creatureStill(nineTails, 8);
/**
 * The crown repeats the blue of the ruff, so change both values together.
 */
const enlightened = crowned(
  beast(0xffdc8c, { ears: "round", ruff: 0x4fb0d8, pale: 0xfffaf0, eyes: 0x3c8ae0 }),
  0x4fb0d8,
);
/**
 * Drawn twice, as the picture of 北冥巨灵 and as its card 鲲; a change of colour here keeps the two
 * alike.
 */
const greatFish = haloed(whale(0x3c5cac, 0x8ff4ff), 0x8fd8ff);
const phoenix = haloed(bird(0xff8a5c, 0xffd24c, 0x5ac8f0), 0xffb43c);
const guidingLight = lantern(0xf0583c, 0xffd86a);
const glutton = beast(0x8a5a9c, { ears: "round", ravenous: true, mane: 0x4a2c5c, pale: 0xe8b0c0, eyes: 0xffd23c });
/**
 * Wrapped in a halo here, once, so that the suit's picture and the card 麒麟 both have it.
 */
const goodOmen = haloed(qilin(0x5cc0a8, { mane: 0xffc84c, pale: 0xf0fff6, eyes: 0xe0a02c, tame: true }), 0xffe07a);
const nightBird = owl(0x6a5a8c, 0xd8ccf0, 0x3ce0a8);

/** The landscape behind the pages and the cards of each quality. */
export const QUALITY_MOODS: Record<number, Mood> = { 4: "forest", 5: "frost", 6: "mystic", 7: "inferno" };

/**
 * Numbers come from positions, starting at 1. 青丘幻境 is suit 1 with cards 11 to 13, 幽冥之使 is suit 10
 * with cards 101 to 103, and the relics follow from suit 11 with cards 111 to 113. Suit 11 and
 * card 11 don't clash, because suits and cards have different master types and kinds of picture.
 * Moving an entry changes its number and those of the entries it passes. The `art` of a suit
 * usually repeats the picture of one of its cards.
 */
export const SUITS: readonly SuitRecipe[] = [
  {
    ...mountains,
    name: "青丘幻境",
    tale: "青丘之山，其阳多玉，山中生灵皆通幻术。",
    quality: 4,
    tone: "jade",
    art: foxStill,
    cards: [
      tale("九尾狐", foxStill, "其音如婴儿，九尾齐舞时，百里之内皆入梦乡。"),
      tale("灌灌", creatureStill(bird(0x6cc47a, 0x2f7a4c, 0xf0b040)), "佩其羽毛者，不为幻术所惑。"),
      tale("赤鱬", creatureStill(carp(0xf0604c, 0xffd08a)), "鱼身人面，游于英水，声如鸳鸯。"),
    ],
  },
  {
    ...mountains,
    name: "昆仑守卫",
    tale: "昆仑之丘，万神所居，九门皆有神兽把守。",
    quality: 5,
    tone: "blue",
    art: creatureStill(enlightened),
    cards: [
      tale("开明兽", creatureStill(enlightened), "身大类虎而九首，东向立于昆仑之巅。"),
      tale(
        "陆吾",
        creatureStill(beast(0xf8a030, { ears: "round", striped: true, brushes: 9, eyes: 0x4fc860 })),
        "司天之九部，掌管天帝的园圃时节。",
      ),
      tale("昆仑白泽", stillOf(wiseBeast), "能言语，知万物之情，逢圣人治世而出。"),
    ],
  },
  {
    ...mountains,
    name: "北冥巨灵",
    tale: "北冥有海，深不可测，巨灵沉睡其中。",
    quality: 6,
    tone: "cyan",
    art: creatureStill(greatFish),
    cards: [
      tale("鲲", creatureStill(greatFish), "不知其几千里也，化而为鸟，翼若垂天之云。"),
      tale("玄龟", creatureStill(turtle(0x6cc0b4, 0x34508c, 0x9ff0ff)), "背负河图而出，行过之处，潮水自平。"),
      tale("烛九阴", stillOf(torchDragon), "睁眼为昼，闭眼为夜，吹气为冬，呼气为夏。"),
    ],
  },
  {
    ...mountains,
    name: "南荒火羽",
    tale: "南荒炎火之山，投物辄燃，唯火羽栖之。",
    quality: 7,
    tone: "red",
    art: creatureStill(phoenix),
    cards: [
      tale("章莪毕方", stillOf(fireCrane), "形如鹤而一足，所到之处，野火自生。"),
      tale("重明鸟", creatureStill(bird(0xf0c04c, 0xc8382a, 0xe8483a)), "一目双瞳，能逐猛兽，使妖邪不敢为害。"),
      tale("朱雀", creatureStill(phoenix), "南方七宿所化，浴火而舞，百鸟俯首。"),
    ],
  },
  {
    ...tales,
    name: "画壁奇缘",
    tale: "古寺东壁绘散花天女，有客凝神，忽入画中。",
    quality: 4,
    tone: "violet",
    art: "ink-brush",
    cards: [
      tale("画中人", dollCard(2, PAINTED_ROBE), "一笑出尘，落笔处衣袂犹带花香。"),
      tale("书灵", "thread-book", "藏于旧卷之间，夜深时替人续写残章。"),
      tale("墨妖", creatureStill(sprite(0x4a4a62, "flame", 0x2a2a3c)), "砚底千年宿墨所化，最爱偷吃文人的草稿。"),
    ],
  },
  {
    ...tales,
    name: "夜雨孤灯",
    tale: "巴山夜雨，荒村客栈，灯下总有故事。",
    quality: 5,
    tone: "orange",
    art: creatureStill(guidingLight),
    cards: [
      tale("引路灯", creatureStill(guidingLight), "雨夜独行，灯自前导，天明方知无人持之。"),
      tale("烛泪婆", redCandle, "烛花结成老妪，为守夜人讲尽前朝旧事。"),
      tale("伞中客", creatureStill(parasol(0x4c7ce0, 0xffe0b0)), "借伞三日，还时伞下多了一缕青烟。"),
    ],
  },
  {
    ...tales,
    name: "河畔传说",
    tale: "大河东去，渡口的老艄公说，水里住着神明。",
    quality: 6,
    tone: "cyan",
    art: "junk",
    cards: [
      tale(
        "河伯",
        creatureStill(crowned(serpent(0x3f9ce6, 0xe6fbff, 0xf0c860), 0xff6a7c)),
        "乘两龙而游九河，喜怒皆成波涛。",
      ),
      tale("渡魂舟", "junk", "只在无月之夜靠岸，船资是一段心事。"),
      tale("莲花妖", pinkLotus, "莲开并蒂，一半成仙，一半恋着凡尘。"),
    ],
  },
  {
    ...beasts,
    name: "上古凶兽",
    tale: "上古凶兽，流于四裔，以御魑魅，其名至今令人胆寒。",
    quality: 6,
    tone: "red",
    art: creatureStill(glutton),
    cards: [
      tale("饕餮", creatureStill(glutton), "贪食无厌，古人铸其面于鼎，以为贪者戒。"),
      tale(
        "穷奇",
        creatureStill(
          winged(beast(0xd8742c, { ears: "round", striped: true, mane: 0x6a2430, eyes: 0xffd23c }), 0x7a2c44),
        ),
        "状如虎而有翼，闻人争斗，偏食有理者。",
      ),
      tale(
        "梼杌",
        creatureStill(beast(0xb0885c, { tusked: true, striped: true, ruff: 0x5c3a34, eyes: 0xff5a3c })),
        "不可教训，不知话言，搅乱荒中。",
      ),
    ],
  },
  {
    ...beasts,
    name: "祥瑞之兽",
    tale: "王者有德，则瑞兽游于郊野。",
    quality: 7,
    tone: "gold",
    art: creatureStill(goodOmen),
    cards: [
      tale("麒麟", creatureStill(goodOmen), "不履生虫，不折生草，行步中规。"),
      tale("瑞象", creatureStill(elephant(0xf6f4fa, 0xd8423a, 0x58c8b0), -6), "背驮宝瓶，所过之处五谷丰登。"),
      tale("仙鹤", creatureStill(crane(0xffffff, 0x35304c, 0xe8384a)), "寿千岁而羽色愈白，常为仙人送信。"),
    ],
  },
  {
    ...beasts,
    name: "幽冥之使",
    isSecret: true,
    tale: "黄泉路远，自有使者往来于两界之间。",
    quality: 5,
    tone: "violet",
    art: creatureStill(nightBird),
    cards: [
      {
        name: "谛听",
        art: creatureStill(beast(0xe8e4ff, { mane: 0x8c7ad8, mark: 0x6a58d8, pale: 0xffffff, eyes: 0x5affd8 })),
        tale: "伏于地藏案下，顷刻间可辨三界善恶。",
        gift: { atk: 60, boss_dmg_atk: 20 },
      },
      tale("夜枭", creatureStill(nightBird), "三声啼罢，幽冥的门便开了一线。"),
      tale("冥蝶", butterfly(0x8c6af0, 0x5affd0), "栖于彼岸花上，替亡者带回一个梦。"),
    ],
  },
  {
    ...relics,
    name: "晨曦三宝",
    tale: "日出旸谷，第一缕光落在三件宝物之上。",
    quality: 4,
    tone: "jade",
    art: "sundial",
    cards: [
      tale("扶桑日晷", "sundial", "晷影所指，便是太阳初升的方向。"),
      tale("听露铜钟", "bronze-bell", "露水滴落时自鸣，声闻十里。"),
      tale("朝霞团扇", "silk-fan", "扇面上的云霞，日日不同。"),
    ],
  },
  {
    ...relics,
    name: "正午三宝",
    tale: "日正当中，万物无影，唯宝光不灭。",
    quality: 5,
    tone: "orange",
    art: "crown",
    cards: [
      tale("烈阳金冠", "crown", "戴冠者一言既出，时辰为之停驻。"),
      tale("照影宝镜", "mirror-mirror", "镜中所见，是片刻之后的自己。"),
      tale("凝时玉瓶", "jade-vase", "瓶中一滴水，可抵世间一炷香。"),
    ],
  },
  {
    ...relics,
    name: "黄昏三宝",
    tale: "暮色四合，旧物总在此时低语。",
    quality: 5,
    tone: "violet",
    art: "lotus-lamp",
    cards: [
      tale("归途神灯", "lotus-lamp", "灯火不熄，远行之人便不会迷路。"),
      tale("忆昔箜篌", "konghou", "弦音响处，往事历历如在眼前。"),
      tale("暮云香炉", "incense", "一缕青烟，可缚住将逝的黄昏。"),
    ],
  },
  {
    ...relics,
    name: "子夜三宝",
    tale: "夜半无声，星河倒悬，时间在此转身。",
    quality: 6,
    tone: "blue",
    art: "compass",
    cards: [
      tale("周天星盘", "compass", "拨动一格，星辰便退回昨夜。"),
      tale("望舒月轮", "moon-orbit", "月御望舒所乘，圆缺皆在掌中。"),
      tale("溯梦水晶", "crystal-ball", "可见一生之中最想重来的那一刻。"),
    ],
  },
  {
    ...relics,
    name: "永恒三宝",
    tale: "传说集齐三宝者，可见时间的尽头。",
    quality: 7,
    tone: "gold",
    art: "hourglass",
    cards: [
      tale("轮回沙漏", "hourglass", "沙尽则倒转，天地随之重启。"),
      tale("万象浑仪", "orrery", "诸天运转，尽在方寸铜环之间。"),
      tale("长生石轮", "stone-wheel", "石轮一转，沧海已三为桑田。"),
    ],
  },
];

/** What a card learns. The rarer it is, the more it learns. */
export const TALENTS: readonly {
  name: string;
  /**
   * A plain string, so a talent takes a named icon and not a drawn picture.
   */
  art: string;
  tone: Tone;
  /**
   * Serves as the key of the attribute that is granted and of its name in the description.
   */
  attr: "atk" | "hp" | "def";
  /**
   * Used for both the attribute and the text, so the number that the player reads is the one that
   * is granted.
   */
  value: number;
  /**
   * Must rise along the list, since `addSuit` takes the star of the last talent learnt as the top
   * for a card with a gift. 谛听, of quality 5, learns just 灵犀 and so ends at 2 stars.
   */
  star: number;
}[] = [
  { name: "灵犀", art: "spark-spirit", tone: "cyan", attr: "hp", value: 1200, star: 2 },
  { name: "破妄", art: "sonic-boom", tone: "red", attr: "atk", value: 80, star: 3 },
  { name: "归真", art: "energy-shield", tone: "gold", attr: "def", value: 60, star: 5 },
];
