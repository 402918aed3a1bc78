/*
 * Holds two lines of speech for each boss of the roster and turns a list of boss rows into the
 * bubbles shown on their maps. Words are written under the roster's keys, then looked up by model,
 * since a boss row carries no roster key. The record's type demands an entry for every key of
 * BOSSES, so a new boss without words fails the type check.
 */
import { type BossTemp, bossNodeId } from "@/battle/room/rules";
import { BOSS_FACES } from "../world/chat";
import { BOSSES } from "../world/creatures/roster";

/** What they say to whoever stands before them, wherever that is. */
const WORDS: Readonly<Record<keyof typeof BOSSES, readonly string[]>> = {
  tiger: ["山是我的，路也是我的！", "吼——可算来了个经打的！"],
  bull: ["人多又如何？一起上！", "俺这一斧，可不长眼！"],
  fox: ["公子可要数数，我有几条尾巴？", "哎呀，你真舍得下手。"],
  giant: ["别吵……冰会裂的。", "你的手，冻僵了吧？"],
  toad: ["这场雨，我一口吞了！", "呱——站稳了没有？"],
  viper: ["嘶……别动，一动就咬。", "我的鳞，比你的甲还硬。"],
  trueTiger: ["方才那只，不过是我的影子！", "真身在此，谁敢再战？"],
  crab: ["此江是我开，横着走！", "钳住了，可就不松喽！"],
  peachTree: ["花开花落，你又是第几个？", "别摇！桃子还没熟呢！"],
  carp: ["龙门我迟早要跳的！", "水花溅你一身！"],
  lantern: ["跟着我的光走呀……", "别吹！谁吹跟谁急！"],
  ape: ["这座岭，我单手就能摇！", "冷吗？打一架就热了！"],
  crane: ["莫踩我的梅枝！", "舞姿可美？代价可不小。"],
  turtle: ["慢一些……再慢一些……", "老夫睡了三百年，又被吵醒。"],
  hare: ["嘘，月亮听得见。", "捣碎你，正好入药！"],
  trueFox: ["九条尾巴，九条命。", "你看见的，可都是真的？"],
  panda: ["谁动了俺的竹笋？", "打累了？坐下一起吃！"],
  spider: ["又有小虫撞上网来了。", "别挣扎，越挣越紧哦。"],
  floodDragon: ["待我化龙，先淹了你的洞府！", "水面之下，才是我的地盘。"],
  cauldron: ["炉里正缺一味药，就是你！", "火候到了，开炉！"],
  boar: ["让开让开，我刹不住！", "这山的松露，全归我！"],
  monkey: ["再……再来一坛！", "你怎么有三个脑袋？"],
  toadQueen: ["打人可以，别弄花我的妆！", "呱，本宫美不美？"],
  roc: ["一翅九万里，你追得上么？", "抬头，看清楚我的影子！"],
  wolf: ["北风一起，狼群就到。", "嗷——今夜不留活口！"],
  pine: ["松针落处，皆是我的眼睛。", "树下乘凉，是要付钱的。"],
  leviathan: ["你照见的影子，是我。", "水深三千丈，下来坐坐？"],
  iceCrab: ["蟹将都听我的，你呢？", "这把霜钳，专剪兵刃！"],
  torchDragon: ["我睁眼，便是白昼。", "我闭眼，你便看不见了。"],
  scorpion: ["沙子底下，埋的都是勇士。", "小心脚后跟！"],
  sandSnake: ["站着别动，你会越陷越深。", "沙在流，你在沉。"],
  buddha: ["……", "（石佛缓缓摇了摇头）"],
  general: ["城已不在，军令犹在！", "末将……在等谁来着？"],
  mushroom: ["孩儿们，客人来啦！", "闻一闻，就不想走了。"],
  mossTree: ["你愁什么？我替你忘了。", "坐下吧，长点青苔也好。"],
  swampSnake: ["九片大泽，处处有毒。", "多吸几口，慢慢就不疼了。"],
  magma: ["上面……好凉快……", "谁踩了我的屋顶？"],
  blade: ["拔剑。", "你的剑，在发抖。"],
  fireOx: ["离远些，烧着眉毛不赔！", "这洞里，俺说了算！"],
  mapleTree: ["霜叶红于二月花，好看么？", "留下做肥料吧！"],
  stoneLion: ["香火钱，投了没有？", "我守此门，八百年未退半步！"],
  jellyfish: ["别碰，会麻的哟。", "随波飘来的，都是我的。"],
  yaksha: ["巡海的在此，报上名来！", "分水叉下，不斩无名之辈！"],
  pearlTurtle: ["背上这座山，你替我驮会儿？", "莫急，潮水会来的。"],
  parasol: ["雨停了，他还没来。", "借你一把伞，还我一条命。"],
  blackCat: ["还有八条命，你慢慢打。", "喵？刚才那下可真疼！"],
  lanternQueen: ["一千盏灯，照你一个人。", "灭了一盏，就用你来补。"],
  nightGuard: ["时辰到了，跟我走。", "名册上……怎么没有你？"],
  goldenGuard: ["天门重地，闲人退避！", "打赢我，便算你有仙缘。"],
  goldenLion: ["吼一声，云都要散！", "谁敢摸我的鬃毛？"],
  phoenix: ["烧尽了，我再来一次。", "羽毛只许看，不许拔！"],
  thunderCloud: ["轰隆——吓着你了吧？", "要下雨了，收衣服去吧！"],
  whiteDragon: ["瑶池的水，好喝么？", "难得下凡，可别让我扫兴。"],
  dragonKing: ["四海之水，听我号令！", "虾兵蟹将，给我拿下！"],
  nightLord: ["你猜，我现在是什么表情？", "把你的脸，借我用用。"],
  starWhale: ["饿了……再吞一颗星。", "肚子里亮堂堂的，进来看看？"],
  prism: ["七星在我，你往哪里逃？", "光会拐弯，刀也会。"],
  starFox: ["流星借你许个愿：快逃。", "一转眼，我又在你身后了。"],
  starMother: ["孩子，你的星快要落了。", "众星归位，谁在喧哗？"],
  voidLord: ["万物终归于虚，你也一样。", "跪下，或者消失。"],
};
/**
 * The cast is needed because Object.entries gives its keys as plain strings. As the model is the
 * key here, a boss that returns under another name, such as a true form, keeps its words; two
 * creatures with one model would share those of the later.
 */
const wordsOf = new Map(Object.entries(BOSSES).map(([key, { model }]) => [model, WORDS[key as keyof typeof BOSSES]]));

/** The bubbles of these bosses on their maps: their words, and one of the bosses' faces. */
export function bossWords(bosses: readonly BossTemp[]) {
  // A model that is not in BOSSES finds no words, and its boss shows just the face.
  const lines = bosses.map(({ id, model }) => {
    // The remainder runs from 0 to one less than the number of faces, so adding 1 gives a number
    // from 1 to that count. The same id always gets the same face: with five faces, 31122 would
    // leave 2 and show the third.
    const face = `icon,${1 + (id % BOSS_FACES.length)}`;
    return [bossNodeId(id), [...(wordsOf.get(model) ?? []), face]] as const;
  });
  // Should an id come twice, the later lines replace the earlier ones.
  return { MAP_CHAT_POP: Object.fromEntries(lines) };
}
