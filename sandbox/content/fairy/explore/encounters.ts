/*
 * Defines the events that explorers run into, with their rewards and pictures, and two stories
 * that each open with a fight. The eight plain encounters get their ids and rewards from their
 * position in the list. Each story is a fight followed by two sequels, whose ids continue from the
 * fight's own. The config lists only the plain encounters and the two fights, in the order of
 * meeting; the sequels are in the event table but not in that list.
 */
import type { TriggerEventTemp } from "@/core/config/rows";
import { EventType, eventPicture } from "@/pve/events/protocol";
import { gourd, zither } from "../../art/emblems";
import { portrait } from "../../art/recipes/portrait";
import { defineContent, rowsBy } from "../../build/defineContent";
import { gold, points, prize } from "../../guide/daily/prizes";
import { talk } from "../../guide/story/script";
import { BossLooks } from "../../pve/bossLooks";
import { storyFights } from "../../pve/storyFights";
import { Offering } from "./offerings";

/**
 * Id of the first plain encounter. The eight in the list take 324911 to 324918, well away from the
 * ids of the stories.
 */
const FIRST_ENCOUNTER = 324_911;
/** Where two stories begin. What follows on a fight has the next ids. */
const Story = { Harp: 32_451, Lantern: 32_456 } as const;

/**
 * One scale for all rewards here, so a later event pays more by its size alone. Size 1 gives
 * 20,000 gold, 20 points and 2 fruits; size 8 gives 160,000 gold, 90 points and 9 fruits.
 */
const gifts = (size: number) =>
  prize(gold(20_000 * size), points(10 + 10 * size), { tid: Offering.fruit, count: 1 + size });

/**
 * An event without the two fields that are worked out from its place in the list. The meaning of
 * p2 depends on the type: for a quiz it is the right answer's place in p4, counted from 1, so 2
 * picks the second of three birds; for a countdown it is seconds, so 600 matches the ten minutes
 * in the description.
 */
type Encounter = Omit<TriggerEventTemp, "id" | "reward">;

/** Whom the explorers meet, by the grade at which they do. */
const encounters: readonly Encounter[] = [
  {
    type: EventType.OnceLottery,
    name: "采药童子",
    icon: "explore_herbs",
    desc: "童子迷了路，谢你指引，从药篓里摸出三个布包。",
  },
  {
    type: EventType.Quiz,
    name: "石壁残局",
    icon: "explore_chess",
    p4: "三百六十一|三百二十四|四百",
    p2: 1,
    desc: "石壁上刻着一局残棋，旁书一问：纵横十九道，共有几处落子？",
  },
  {
    type: EventType.CountDown,
    name: "千年石卵",
    icon: "explore_egg",
    p2: 600,
    desc: "石卵微微发热，再守候十分钟便会裂开。",
  },
  {
    type: EventType.OnceLottery,
    name: "醉仙翁",
    icon: "explore_drunk",
    desc: "仙翁醉卧花间，随手抛来三只酒葫芦，让你挑一只。",
  },
  {
    type: EventType.Quiz,
    name: "云中信使",
    icon: "explore_crane",
    p4: "鹊|雁|鹤",
    p2: 2,
    desc: "信使拦路一笑：古人托什么鸟儿捎带书信？",
  },
  {
    type: EventType.CountDown,
    name: "月下宝船",
    icon: "explore_ship",
    p2: 1200,
    desc: "宝船正缓缓靠岸，二十分钟后便可登船。",
  },
  {
    type: EventType.OnceLottery,
    name: "天工遗匣",
    icon: "explore_box",
    desc: "匣中三格各藏一物，取其一，余者化烟。",
  },
  {
    type: EventType.CountDown,
    name: "星落之地",
    icon: "explore_star",
    p2: 1800,
    desc: "坠星余温未散，三十分钟后方可拾取。",
  },
];

/**
 * The list order sets both id and reward: the third entry becomes 324913 with gifts(3). Inserting
 * an encounter therefore shifts the ids and raises the rewards of those behind it.
 */
const events = encounters.map(
  (encounter, index): TriggerEventTemp => ({
    ...encounter,
    id: FIRST_ENCOUNTER + index,
    reward: gifts(index + 1),
  }),
);

/**
 * The opening fights of the two stories. Rewards keep rising along each chain: Harp pays sizes 2,
 * 3 and 4, Lantern 4, 5 and 6, where the first is the fight and the others are its sequels.
 */
const fights = storyFights([
  {
    id: Story.Harp,
    name: "冰下琴声",
    art: [zither, "cyan"],
    place: "听琴冰湖",
    boss: BossLooks.giant,
    chapter: 66,
    reward: gifts(2),
    told: [
      talk(["xiu", "法身捎回消息：冰湖底下有琴声，可谁也靠近不得。"], ["hero", "是那位抱着火睡觉的老朋友吧。"]),
      talk(["giant", "琴……我守着。谁，都不给。"]),
      talk(["giant", "它说……认得你。琴下面，还有……一封信。"]),
    ],
  },
  {
    id: Story.Lantern,
    name: "天狐寻人",
    art: ["fox", "violet"],
    place: "九尾山道",
    boss: BossLooks.trueFox,
    chapter: 70,
    reward: gifts(4),
    told: [
      talk(["xiu", "山道上有九道尾巴印，一路往南。是那位等人的天狐？"], ["hero", "等了千年，她终于动身了。"]),
      talk(["trueFox", "又来一个冒充他的！先接我几招。"]),
      talk(["trueFox", "原来是你……替我把这盏灯送到渡口，可好？"]),
    ],
  },
]);

/**
 * These carry their own id and reward because they follow a fight, not a place in the list above.
 * Harp's take 32452 and 32453, Lantern's 32457 and 32458. Harp can grow by two more sequels before
 * its ids run into Lantern's fight at 32456.
 */
const sequels: readonly (Encounter & Pick<TriggerEventTemp, "id" | "reward">)[] = [
  {
    id: Story.Harp + 1,
    reward: gifts(3),
    type: EventType.Quiz,
    name: "冰中书信",
    icon: "explore_letter",
    p4: "钟子期|嵇康|师旷",
    p2: 1,
    desc: "信上只有一行字：高山流水，伯牙为谁而弹？",
  },
  {
    id: Story.Harp + 2,
    reward: gifts(4),
    type: EventType.OnceLottery,
    name: "琴匣三格",
    icon: "explore_harp",
    desc: "谜底一出，琴匣应声而开。三格之中，只取其一。",
  },
  {
    id: Story.Lantern + 1,
    reward: gifts(5),
    type: EventType.CountDown,
    name: "渡口守灯",
    icon: "explore_lamp",
    p2: 900,
    desc: "灯油要慢慢地添。守上十五分钟，夜归的人便能看见。",
  },
  {
    id: Story.Lantern + 2,
    reward: gifts(6),
    type: EventType.OnceLottery,
    name: "夜归人",
    icon: "explore_guest",
    desc: "夜归人循灯靠岸，解开行囊，让你挑一件带走。",
  },
];

/**
 * Inserts the fights from the back to the front, so the first insertion does not move the place of
 * the second. The result is two encounters, Harp, two more encounters, Lantern, then the last
 * four: ten in all. Done the other way round, Lantern would come one encounter too early.
 * toSpliced returns a new array and leaves its source as it was.
 */
const met = events
  .map(({ id }) => id)
  .toSpliced(4, 0, Story.Lantern)
  .toSpliced(2, 0, Story.Harp);

/**
 * Sequels are put in the table with the plain events, so they can be found by id although
 * ADVENTURE_CHECKPOINT leaves them out. The twelve pictures match the icon names of the eight
 * encounters and four sequels; a new event needs its icon added here under the same name. The
 * fights bring their own art through storyFights.
 */
export default defineContent(fights, {
  tables: { triggereventtemp: rowsBy("id", [...events, ...sequels]) },
  config: { ADVENTURE_CHECKPOINT: met.join("|") },
  files: {
    [eventPicture("explore_herbs")]: portrait("herbs-bundle", "green"),
    [eventPicture("explore_chess")]: portrait("go-board", "silver"),
    [eventPicture("explore_egg")]: portrait("egg-pod", "orange"),
    [eventPicture("explore_drunk")]: portrait(gourd, "pink"),
    [eventPicture("explore_crane")]: portrait("crane", "cyan"),
    [eventPicture("explore_ship")]: portrait("junk", "blue"),
    [eventPicture("explore_box")]: portrait("locked-box", "bronze"),
    [eventPicture("explore_star")]: portrait("falling-star", "violet"),
    [eventPicture("explore_letter")]: portrait("envelope", "silver"),
    [eventPicture("explore_harp")]: portrait(zither, "gold"),
    [eventPicture("explore_lamp")]: portrait("asian-lantern", "orange"),
    [eventPicture("explore_guest")]: portrait("bundle", "bronze"),
  },
});
