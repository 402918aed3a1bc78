/*
 * Gives the screen sweep the soul frame with its tabs and popups, two tips opened on their own,
 * and two states in which the player has dressed first. Those states bring their own open step,
 * since tapping a tab is not enough to reach them. Buttons that may be absent are looked for
 * before they are tapped, so the steps also work for a player who is further along.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { ringId } from "@sandbox/content/role/soul/supplies";
import { UIConst } from "@/core/ui/UIConst";
import { SoulType } from "@/role/soul/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";
import { openTip } from "../items/tipSteps";

/**
 * Targets carry the name of their view where several pages have a button of the same name, such as
 * attrBtn. rareBones is a toggle on the bone page and therefore follows bones. The gift pack needs
 * its own close target, because its message ends with 确定.
 */
export default defineScreens({
  screens: {
    soul: {
      frame: UIConst.SOUL,
      popups: { attrs: "SoulView > attrBtn", bigSkill: "bSkillBtn", help: "SoulView > helpBtn", spares: "resolveBtn" },
      tabs: {
        body: {
          open: "bodyBtn",
          popups: {
            attrs: "SoulBodyView > attrBtn",
            skill: "SoulBodyView > skillIcon",
            piece: "SoulBodyView > slots0",
            bag: "SoulBodyView > bagBtn",
            compose: "SoulBodyView > composeBtn",
            breakDown: "SoulBodyView > analyBtn",
          },
        },
        skills: {
          open: "SoulFrame > skillBtn",
          popups: {
            skill: "SoulSkillItem[0]",
            pills: "lhBtn",
            attrs: "SoulSkillView > attrBtn",
            pack: { open: "SoulPackItem[0]", close: "确定" },
          },
        },
        bones: {
          open: "soulBoneBtn",
          popups: {
            bone: "SoulBonPartItem[0]",
            skill: "SoulBoneAdvanceView > skillIcon",
            attrs: "SoulBoneAdvanceView > attrBtn",
          },
        },
        rareBones: "SoulBoneToggleBtn[1]",
        guide: "guideBtn",
        fetters: "fettersBtn",
      },
    },
    ringOnOffer: { open: (game) => openTip(game, ringId(1, 5), false), close: "closeBtn" },
    boneGoods: { open: (game) => openTip(game, itemOf(SoulType.bone)), close: "closeBtn" },
    soulBodyReady: {
      frame: UIConst.SOUL,
      async open(game) {
        await game.openFrame(UIConst.SOUL);
        await game.tap("bodyBtn");
        // Gives the body page time to settle, so that the check below sees whether the button is
        // really there.
        await game.advance(1000);
        // The button can be missing, for instance when the body has been dressed before, and
        // tapping it blindly would then fail.
        if (await game.sees("SoulBodyView > onekeyBtn")) await game.tap("SoulBodyView > onekeyBtn");
      },
    },
    soulRings: {
      frame: UIConst.SOUL,
      async open(game) {
        await game.openFrame(UIConst.SOUL);
        // An unlocked soul has no unlock button any more, but its rings can still be put on with
        // the next tap.
        if (await game.sees("SoulView > unlockBtn")) await game.tap("SoulView > unlockBtn");
        await game.tap("SoulView > onekeyBtn");
      },
      popups: { ring: "SoulView > slots0" },
    },
  },
});
