/*
 * Tells the short conversation in which an old captain urges a lone player to find a band, and
 * draws the captain's portrait. The conversation becomes plot rows, while the static data gives
 * the scene its backdrop and opening line.
 */
import { IconManager } from "@/core/resources/IconManager";
import { Sex } from "@/core/utils/StringConst";
import { PlotType } from "@/pve/plotDialogue/protocol";
import { BEAST_EXP } from "@/warband/beast/rules";
import { BandSwitch } from "@/warband/model/rules";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { defineContent, rowsBy } from "../build/defineContent";
import { type Chapter, conversation } from "../pve/godsPlane/conversation";
import { dollPortrait } from "../world/doll/pictures";

/**
 * Both the speaker string and the portrait's file name use this number, which is how the drawn
 * face reaches the dialogue.
 */
const HEAD = 32_520;

const VETERAN = {
  robe: 0x4a5a78,
  trim: 0xc9a45c,
  sash: 0x8a3b32,
  hair: 0xd8d8e0,
  eyes: 0x3a4a5a,
  plates: 0x9aa4b8,
  cape: 0x7a2f2a,
};

/**
 * Each choice pairs the player's line with the captain's answer. The reward is a plain string of
 * tid and count, here five of BEAST_EXP.
 */
const STORY: Chapter = {
  opens: ["小友，一个人走到这里，不容易。", "老夫当年也独行过，直到遇见三位同袍。"],
  choices: [
    ["后来呢？", "后来四人同心，连守山的神兽都愿意跟着我们。"],
    ["我一个人也能行。", "老夫当年也这么说。可山再高，总有一个人翻不过去的时候。"],
  ],
  closes: "去吧，找到你的同袍，立起你们的旗号。@这几枚灵果，留给你们将来的神兽。",
  reward: `${BEAST_EXP},5`,
};

/**
 * The backdrop is the band_camp scenery that the band's screens declare, so that name must stay
 * the same in both.
 */
export default defineContent({
  tables: { plotdialoguetemp: rowsBy("id", conversation(PlotType.WarBand, `${Sex.BOY},${HEAD},1`, [STORY])) },
  files: { [IconManager.getgameIcon(Sex.BOY, HEAD)]: dollPortrait(Sex.BOY, VETERAN) },
  staticData: {
    PLOT_DATA: {
      content: { [BandSwitch.Story]: { bgImg: sceneryName("band_camp"), popTxt: "桥头暮色里，一位老队长向你招手。" } },
    },
  },
  texts: { band_story: "战队缘起" },
});
