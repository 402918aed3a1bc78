/*
 * Supplies the pictures, effects and wording of the guild town, along with the chat bar's button
 * for the guild. The building rules list the effects and pictures, and the number found in a
 * picture's name selects the art for its effect. Still pictures come straight from
 * `buildingPictures`, so both draw on the same building art.
 */
import { IconManager } from "@/core/resources/IconManager";
import { BUILDINGS } from "@/guild/town/buildings";
import { fruitMountain, palace } from "../art/emblems";
import { giftBox } from "../art/festive";
import { atResolution } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { badge, ribbon } from "../art/recipes/badge";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { barButtons } from "../mainui/barButtons";
import { headFrame } from "../role/headFrame";
import { effectSheets } from "../widgets/effects/effectSheets";
import { buildingEffect, buildingPictures } from "./buildingArt";

/**
 * Passed to `defineContent` as a finished part, next to the larger object of the export.
 */
const button = barButtons("chat", { family: { art: [palace, "仙盟", "jade"], index: 8 } });

/** Nobody owns it: the guild lends it to the member whom it worships. */
const WORSHIP_FRAME = 31_800;

/** A building's effect shows what its still picture does. */
const effects = Object.values(BUILDINGS).map(({ effect, picture }) => {
  // The digits are read out of the picture's name: `familybuild_3` gives 3. A name without that
  // pattern leaves the match empty and the number becomes `NaN`, so a new building's picture has
  // to keep this form.
  const number = Number(picture.match(/familybuild_(\d+)/)?.[1]);
  // Marks the pair as a fixed tuple of key and value. As a plain array, its value type would be
  // lost in `Object.fromEntries` further down.
  return [effect, buildingEffect(number)] as const;
});

/**
 * `WORSHIP_FRAME` appears twice, as the id in the static data and in the path of the picture file,
 * so the frame lent out and the frame drawn stay the same one. The scenery is spread before
 * `guild_town.jpg`, which has its own size and seed. In the texts, `family288` and `family289` are
 * lists parted by plain commas, twelve beginnings and ten endings for guild names. The longest
 * beginning and ending together make four characters, within the limit of six told in `family97`;
 * keep that in mind when adding longer ones.
 */
export default defineContent(button, {
  sheets: {
    familybuild: { group: "FamilyFrame", frames: buildingPictures },
    familyadmin: {
      group: "FamilyFrame",
      frames: {
        familyadmin_pd_1: ribbon("盟主", "gold", 22),
        familyadmin_pd_2: ribbon("副盟主", "violet", 22),
        familyadmin_pd_3: ribbon("长老", "blue", 22),
      },
    },
    guild: {
      group: "screens",
      frames: {
        arms: badge(fruitMountain, "jade", { size: 150 }),
        welfare: medallion(giftBox),
      },
    },
  },
  staticData: { FAMILY_WORSHIP_HEADFRAME: WORSHIP_FRAME },
  files: { [IconManager.getFrameIcon(WORSHIP_FRAME)]: headFrame("incense", "gold", true) },
  images: {
    ...pageScenery({ guild: ["forest", 0.55] }),
    "guild_town.jpg": atResolution(backdrop("dawn", { width: 640, height: 760, pagoda: false, seed: "guild" }), 1),
  },
  animations: effectSheets(Object.fromEntries(effects)),
  texts: {
    family_svip_short: "贵族等级不足，是否前往充值提升？",
    family_point_short: "仙玉不足，是否前往充值？",

    // Joining and founding
    family_join: "加入仙盟",
    family_found: "创立仙盟",
    family_join_hint: "加入一个仙盟，与同道一起修行",
    family_apply: "申请",
    family_applied: "已申请",
    family_members_power: "{}/{}人　总战力：{}",
    familySele16: "还没有仙盟，来创立第一个吧",
    family_found_normal: "随缘立派",
    family_found_super: "自立门户",
    familysele01: "名号随缘而得,创立后可改名",
    familysele02: "名号由你来定,一开始就与众不同",
    familySele07: '<a href="event:charge"><u>前往提升贵族等级</u></a>',
    familySele09: "需要{}",
    family_draw_name: "换一个",
    family01: "请输入仙盟名字",
    family03: "免费",
    family97: "仙盟名字最多六个汉字",
    family178: "离开仙盟不久，{}后可再次加入",
    familyboss105: "现在就可以加入仙盟，不必使用",
    family156: "仙盟创立成功，快去招揽同道吧",
    family157: "已加入仙盟，和大家打个招呼吧",
    family288: "青云,紫霄,沧海,听雪,流云,长风,明月,天机,玄清,落霞,凌波,踏星",
    family289: "阁,宗,门,谷,楼,宫,殿,山庄,观,盟",

    // The guild
    family_town: "盟地",
    family_info: "详情",
    family_member_tab: "成员",
    family_applicants: "申请",
    family_welfare: "福利",
    family_worshipped: "受膜拜",
    family335: "今日还没有选择膜拜对象",
    family_notice_refused: "公告中含有不宜使用的词语",
    family_built: "仙盟建设",
    family_others: "各方仙盟",
    family_rename: "改名",
    family_leave: "离开仙盟",
    family_leave_ask: "确定要离开仙盟吗？离开后的一段时间内不能加入其他仙盟。",
    family_dissolve_ask:
      "你是仙盟最后一名成员，离开后仙盟便会解散，等级、徽章与仓库中的物品都将不复存在，且一段时间内不能加入其他仙盟。确定要离开吗？",
    family_members: "成员：{}/{}　在线：{}",
    family_no_applicants: "暂时没有人申请",
    family_apply_hint: "盟主、副盟主和长老都可以处理申请",
    family_accept: "同意",
    family_refuse: "婉拒",
    family126: "仙盟改名",
    family125: "为仙盟取一个新名字",
    family153: "仙盟已更名",
    family344: "名字中含有不宜使用的词语，请换一个",

    // A member's card
    family127: "成员信息",
    family124: "活跃：{}",
    family146: "升职",
    family147: "降职",
    family148: "移交盟主",
    family149: "请离仙盟",
    family193: "长老人数已满",
    family151: "副盟主人数已满",
    family56: "确定要将{}升为{}吗？",
    family_demote_ask: "确定要将{}降为{}吗？",
    family_hand_over_ask: "确定要将盟主之位移交给{}吗？",
    family_remove_ask: "确定要将{}请离仙盟吗？",

    // The buildings
    family_trial: "仙盟试炼",
    family_sword_pool: "剑池",
    family_hunter: "猎妖营",
    family_tree: "瑶池仙树",
    family_depot: "仓库",
    family_altar: "祭坛",
    family_college: "藏经阁",
  },
});
