/*
 * Holds the dialogues around the chapter bosses and puts them out as the JSON `story_data`. Each
 * key names the moment of its scene: the task before a boss, the start of the fight or the boss's
 * death. The boss keys are derived from the chapter by way of the boss's node id, so they follow
 * the battle rules if those ids change.
 */
import { bossNodeId, NOVICE_PLOT_STORY } from "@/battle/room/rules";
import { mainBossId } from "@/guide/task/rules";
import { defineContent } from "../../build/defineContent";
import { narrate, talk } from "./script";

// The song that sealed the Silencer has broken into its five notes, and a boss has swallowed each.

const before = (chapter: number) => `boss_${bossNodeId(mainBossId(chapter))}`;
/**
 * Shares the node id with `before`, and only the prefix tells the two moments apart.
 */
const after = (chapter: number) => `boss_die_${bossNodeId(mainBossId(chapter))}`;

/** What is said on the road, when the task before a boss is done. Its guide then calls the boss. */
const prelude = (chapter: number) => `task_${chapter}`;

/**
 * A value lists its scenes in order, so a `narrate` after a `talk` closes it. Each line pairs a
 * speaker with the words; apart from the hero, the speakers are keys of `CAST`. Two entries with
 * the same computed key would silently leave only the later one. The preludes belong to chapters
 * 5, 10, 15, 20 and 25, whose boss guides count on them.
 */
export const stories = {
  [before(1)]: [talk(["tiger", "天上掉下来的？正好给本王下酒！"], ["hero", "修为没了，剑还在。让路。"])],
  [after(1)]: [
    talk(
      ["tiger", "别打了！我只是个分身……那颗会唱歌的星星，在翠微峰的真身肚子里！"],
      ["xiu", "会唱歌的星星？一定是长歌的五音之一。我们去翠微峰！"],
    ),
  ],
  [before(3)]: [talk(["fox", "小守歌人，你听，这条溪已经不会响了。"], ["hero", "那我就一路走，一路把声音找回来。"])],
  [prelude(5)]: [
    talk(
      ["companion", "多谢恩人！我叫小焰，会放狐火。往后我跟着你，管饭就行！"],
      ["xiu", "你们听，山洞里有个调子在打转——是宫音！"],
      ["hero", "有小焰相助，这回该会会虎王的真身了。"],
    ),
  ],
  [after(5)]: [
    talk(
      ["trueTiger", "吐、吐出来了……它在肚子里唱了三天三夜，本王一觉也没睡成。"],
      ["xiu", "是宫音！快听，竹林又有风声了！刚才的变身是借来的神力，再往前走，你会有自己的。"],
    ),
    narrate("宫音归谱，群山有了回响。", "溪水尽头，桃花正无声地落。"),
  ],
  [prelude(10)]: [talk(["xiu", "渡口的渔夫都在比手势，他们的歌被牛魔抢去了。"], ["hero", "那就连商音一起讨回来。"])],
  [after(10)]: [
    talk(
      ["bull", "魔君说，天下没了声音，就再没人笑俺唱得难听……"],
      ["hero", "难听也是你的声音。等长歌补全，你来擂鼓。"],
      ["bull", "当真？商音给你！往北去，雪关里有个白头发的，一直在等人。"],
    ),
    narrate("商音归谱，渡口重闻渔歌。"),
  ],
  [prelude(15)]: [talk(["xiu", "雪地里的脚印，到这里就只剩狐狸的了……"], ["hero", "风里有师父的琴声。角音就在前面。"])],
  [before(15)]: [
    talk(["master", "徒儿，你来晚了。把寻回的两音，交给为师吧。"], ["xiu", "别过去！你看她脚下……还是狐狸的脚印！"]),
  ],
  [NOVICE_PLOT_STORY]: [
    talk(
      ["master", "连师父也打？你倒没有手软。"],
      ["hero", "师父的琴从不走调。现形吧！"],
      ["trueFox", "好耳力！那便随我上九天，见一见真身！"],
    ),
  ],
  [after(15)]: [
    talk(
      ["trueFox", "角音拿去。你可知道，魔君从前也是守歌人？他守了千年，没有一个人来听。"],
      ["master", "她说的是真的。他是我的师兄……那年我下山，忘了回去。"],
      ["hero", "师父，您还活着！"],
      ["master", "只剩一缕余音罢了。往前走，别像我一样让人空等。"],
    ),
  ],
  [prelude(20)]: [
    talk(["xiu", "好大的石像！它怀里抱着的那团火，是徵音吗？"], ["hero", "它不肯松手。小岫，站到我身后来。"]),
  ],
  [after(20)]: [
    talk(
      ["giant", "徵音……很暖。我抱着它……第一次，不觉得冷。"],
      ["xiu", "那我每年冬天都来唱给你听，好不好？"],
      ["silencer", "四音又如何？最后一音就在栖凤山。来吧，让本君看看你为谁而唱。"],
    ),
  ],
  [prelude(25)]: [talk(["master", "最后一音在他手里。剑可以快，歌要慢慢唱。"], ["hero", "弟子记下了。"])],
  [after(25)]: [
    talk(
      ["silencer", "五音齐了。唱吧，再封本君一千年。"],
      ["hero", "这一遍不是封印。师伯，这一遍是唱给你听的。"],
      ["silencer", "……第三句，慢了半拍。到昆仑来，本君教你。"],
    ),
    narrate("那一夜，云出于岫，", "万壑千山，一齐和歌。", "长歌未尽，前路正长。"),
  ],
};

export default defineContent({ json: { story_data: stories } });
