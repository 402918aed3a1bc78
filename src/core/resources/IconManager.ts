import { App } from "../App";
import type { GoodsTemp } from "../config/rows";
import { TemplateManager } from "../config/TemplateManager";
import { SoundIds } from "../sound/SoundIds";
import { CARD_BY_MASTER_TYPE, cardIcons, nameIcons, namePlate, SHIKIGAMI_SON_TYPE } from "./appearanceIcons";
import { getTopToolsBtnIcon } from "./barIcons";
import { type IconKey, iconPath } from "./iconPath";
import { FileConst, PATH } from "./PATH";

/** The folders of the mountains-and-seas collection, for kinds 1 to 7. */
const SHANHAI_FOLDERS = ["scard/", "bcard/", "suit/", "bg/", "skill/", "name/", "scard2/"];

const getGoodsIconURL = iconPath("goods");
const getBonesByName = (name: IconKey): string => PATH.bones + name;

function getGoodsIconSrc(tid: number): string {
  return getGoodsIconURL(TemplateManager.getRow("goodstemp", tid)?.icon ?? tid);
}

/**
 * The URLs of the pictures that many features show. A picture that only one feature shows gets its builder in that
 * feature's folder, from `iconPath`. Loads in Node too, where it gives paths relative to the resource root.
 */
export const IconManager = {
  ...cardIcons,
  ...nameIcons,

  /** By the icon id of a template. */
  getGoodsIconURL,
  /** By goods id. One picture serves both sizes. */
  getGoodsIconSrc,
  getGoodsSmallIconSrc: getGoodsIconSrc,

  /** The folder of a skeletal model. Effects and figures lie side by side. */
  getBonesByName,
  getBonesFigure: getBonesByName,

  getSkillIconByIcon: iconPath("skill"),
  /** By the family key of the skill. */
  getSkillBarIconById: iconPath("skill"),
  /** A frame of a sheet rather than a URL: show it in an `Image`. */
  getTopToolsBtnIcon,
  getFunnyIconByType: iconPath("activity/selected"),
  getFunnyUnSelIconByType: iconPath("activity/unselected"),
  getFunnyTitleByType: iconPath("activity/title"),
  getFamilyBadgeIcon: iconPath("guild_badge"),
  getBattleTeamBadge: iconPath("warband_badge"),
  getBannerImg: iconPath("banner"),
  getTypeIcon: iconPath("type"),
  getResultsOpenIcon: iconPath("results"),
  getEmotionIcon: iconPath("emoticon"),
  /** A festive sign beside the news of an activation. */
  getUpgActiveEmoji: iconPath("activation"),
  getForging: iconPath("forging"),
  getAppellIconById: iconPath("title"),
  /** A player's head picture. */
  getgameIcon: iconPath<[sex: number, head: number]>("head"),
  /** For a place that is free. */
  getNobodyIcon: (): string => iconPath("head")("nobody"),
  getFrameIcon: iconPath("head_frame"),
  getDevourFoodIcon: iconPath("food"),
  getChatFrameIcon: iconPath("chat_frame"),
  getBossHeadIconById: (icon: IconKey): string => PATH.boss_head + icon + FileConst.png,
  getSoundByName: (name: string): string => PATH.sound + name + SoundIds.SOUND_EXT,

  getBigIconByGoodsTemp({ masttype = 0, sontype = 0, p6 = 0 }: GoodsTemp, sex = App.playerVo.sex): string {
    return CARD_BY_MASTER_TYPE[masttype]?.(p6, sex) ?? cardIcons.getShikigamiCard(sontype);
  },

  getNameIconByTemp(temp?: GoodsTemp): string | undefined {
    return temp?.p7 ? namePlate(temp.p6 ?? 0, temp.p7) : undefined;
  },

  /** Knows the appearances up to the shikigami only, and gives the empty text for the others. */
  getNameSource(id: IconKey | undefined, appearance: string | undefined): string {
    if (!id || !appearance) return "";
    return namePlate(id, appearance, SHIKIGAMI_SON_TYPE) ?? "";
  },

  getShanhaiIcon(name: IconKey, kind: number): string {
    const folder = SHANHAI_FOLDERS[kind - 1];
    return folder ? PATH.ShanHaiLu + folder + name + FileConst.png : "";
  },
};
