/*
 * Defines the fights in which a boss comes to claim one of the player's cards. CardStory holds the
 * ids: a card's row carries one in its p9, and the fight here is listed under the same one.
 * Rewards are worked out from the card systems' types and not from the card lists, because those
 * lists import CardStory and importing them back would make a cycle.
 */
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { defineContent } from "../build/defineContent";
import { gold, points, prize } from "../guide/daily/prizes";
import { talk } from "../guide/story/script";
import { BossLooks } from "../pve/bossLooks";
import { storyFights } from "../pve/storyFights";
import { itemOf } from "./shared/RowBook";

/** The `p9` of the cards that call up somebody who wants them. */
export const CardStory = { SunWings: 31_181, FoxDress: 31_182, Halberd: 31_183 } as const;

/**
 * Three of the given card, plus 100 points and 50,000 gold.
 */
const spoils = (card: number) => prize({ tid: card, count: 3 }, points(100), gold(50_000));

/**
 * The second argument of itemOf is the card's place in its system, counted from 1: 2 is the fox
 * dress and 4 the halberd. If those lists are reordered, the story would pay out another card than
 * the one it is about. The three talks run from the rumour through the challenge to the boss
 * giving up.
 */
export default defineContent(
  storyFights([
    {
      id: CardStory.SunWings,
      name: "如虎添翼",
      art: ["tiger-head", "orange"],
      place: "望翼崖",
      boss: BossLooks.tiger,
      chapter: 17,
      reward: spoils(itemOf(wingSystem.types.card, 3)),
      told: [
        talk(["xiu", "山下都在传，虎王天天对着金乌剑翎的画像流口水。"], ["hero", "它想如虎添翼？那就去会会它。"]),
        talk(["tiger", "把翅膀留下！本王要飞上天，再听那颗星星唱一回歌！"]),
        talk(["tiger", "不飞了，不飞了……有翅膀还得有本事。"], ["hero", "想听歌，往后在山下等我。"]),
      ],
    },
    {
      id: CardStory.FoxDress,
      name: "狐裳旧主",
      art: ["fox-tail", "pink"],
      place: "绣罗台",
      boss: BossLooks.fox,
      chapter: 32,
      reward: spoils(itemOf(fashionSystem.types.card, 2)),
      told: [
        talk(["xiu", "这身狐裳的领口，绣着一个小小的“九”字。"], ["hero", "看来它从前另有主人。"]),
        talk(["fox", "那是我一针一线缝的，还给我！"]),
        talk(["fox", "罢了，穿在你身上，倒比压在箱底热闹。"], ["hero", "往后每听见一条溪水响，都算你一份。"]),
      ],
    },
    {
      id: CardStory.Halberd,
      name: "戟作鼓槌",
      art: ["drum", "red"],
      place: "擂鼓坪",
      boss: BossLooks.bull,
      chapter: 43,
      reward: spoils(itemOf(artifactSystem.types.card, 4)),
      told: [
        talk(["xiu", "破天戟在嗡嗡响，像是听见了战鼓！"], ["hero", "有人在敲鼓叫阵。"]),
        talk(["bull", "俺的鼓正缺一根好槌，你这戟就挺合适！"]),
        talk(["bull", "抢不动，抢不动……还是你拿着顺手。"], ["hero", "鼓照旧归你敲，长歌里少不了它。"]),
      ],
    },
  ]),
);
