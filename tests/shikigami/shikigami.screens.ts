/*
 * Declares the screens of the companions' main frame and its pages, with the groups and the
 * inheritance, which have frames of their own. An entry without open relies on its frame alone.
 * The others open the frame at a page and slot, or tap on from there to a view within it. The
 * popups of an entry are reached from the state that its open leaves behind.
 */
import { recordsChanged, shikigami } from "@sandbox/server/shikigami/shikigami";
import { FetterPlace } from "@/advance/fetters/fetterPlaces";
import { UIConst } from "@/core/ui/UIConst";
import { ShikigamiPage } from "@/shikigami/frame/ShikigamiPage";
import { defineScreens } from "../driver/sweep/defineScreens";

const LEGEND_SLOT = 3;
const TOP_STAR = 10;
/** Its second awakening takes cards of two qualities. */
const RARE = 9;

export default defineScreens({
  screens: {
    shikigami: {
      frame: UIConst.SHIKIGAMI,
      popups: { skill: "skillBtn", attrs: "attrBtn", preview: "stepBadge" },
    },
    companion: {
      frame: UIConst.SHIKIGAMI,
      // Two taps lead from the frame to the details of the third slot. The wait makes sure that
      // the view is there before its popups are tried.
      open: async (game) => {
        await game.openFrame(UIConst.SHIKIGAMI);
        await game.tap("ShikigamiFightItem[2]");
        await game.tap("ShikigamiView > figure");
        await game.until("TipsShowView5");
      },
      popups: { lineUp: "upBtn", formation: "zhenfaBtn" },
    },
    stars: {
      frame: UIConst.SHIKIGAMI,
      open: (game) => game.openFrame(UIConst.SHIKIGAMI, ShikigamiPage.Stars, 1),
      popups: {
        cardSkill: "ShikigamiUpstar > skillBtn",
        story: "storyBtn",
        hongmeng: "hmBtn",
        talent: "TalentSkillItem[0]",
      },
    },
    legend: {
      frame: UIConst.SHIKIGAMI,
      open: (game) => game.openFrame(UIConst.SHIKIGAMI, ShikigamiPage.Stars, LEGEND_SLOT),
      popups: { legendStar: "upstarBtn", legendLife: "BMSkgmPreCardGroup" },
    },
    awakening: {
      frame: UIConst.SHIKIGAMI,
      async open(game) {
        await game.onServer((player) => {
          // The star and the first awakening are written before the frame opens, so that the card
          // is at its second awakening when it is chosen. Both changed records have to be named
          // below.
          const { upstarInfo, awakeTalent } = shikigami.of(player);
          upstarInfo[RARE] = TOP_STAR;
          awakeTalent.stars[RARE] = 1;
          recordsChanged(player, "upstarInfo", "awakeTalent");
        });
        // The card belongs to the page of the legend slot, so that slot is opened before the card
        // is tapped in the list.
        await game.openFrame(UIConst.SHIKIGAMI, ShikigamiPage.Stars, LEGEND_SLOT);
        await game.tap("cardList > 轰隆");
      },
      popups: { awake: "SkgAwakeBtn" },
    },
    talents: {
      frame: UIConst.SHIKIGAMI,
      open: (game) => game.openFrame(UIConst.SHIKIGAMI, ShikigamiPage.Talents, 1),
    },
    groups: {
      frame: "FettersFrame",
      open: (game) => game.openFrame("FettersFrame", FetterPlace.Companions),
      popups: { gifts: "giftBtn" },
    },
    inheritance: { frame: UIConst.SKGM_INHERIT, popups: { part: "SkgmInheritedItem[0]" } },
    formationGrade: {
      frame: UIConst.SHIKIGAMI,
      // The formation's upgrade view lies two taps deep: first the formation button, then its
      // second tab. Its attrs popup is named with the view, which tells the button from others of
      // that name.
      open: async (game) => {
        await game.openFrame(UIConst.SHIKIGAMI);
        await game.tap("zhenfaBtn");
        await game.tap("btn2");
      },
      popups: { attrs: "SkgmZfUpgradeView > attrBtn" },
    },
  },
});
