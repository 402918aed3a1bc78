/*
 * Describes the skill frame and the legend weapon for the sweep, including popups that are reached
 * from inside a tab or another popup. Nesting gives the path: an inner popup is opened once the
 * outer one is there. The weapon needs a helper to open it, while the tip and the worn skills are
 * opened without a frame of their own.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import type { Game } from "@tests/driver/Game";
import { tapGrouped } from "@tests/support/steps";
import { LegendTrack } from "@/cultivation/legendWeapon/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";
import { openTip } from "../items/tipSteps";

/** The weapon has to be awake. The veteran holds shards enough. */
async function openWeapon(game: Game): Promise<void> {
  await tapGrouped(game, "group_arms", "legend_weapon");
  // The button is there only while the weapon sleeps. A later visit skips this tap, and both ways
  // end in the same view.
  if (await game.sees("awakenBtn")) await game.tap("awakenBtn");
  await game.until("LegendWeaponUgView");
}

export default defineScreens({
  screens: {
    skills: {
      frame: "SealedBookFrame",
      popups: {
        book: { open: "SealedBookAllItem[0]", popups: { study: "studyBtn" } },
        rare: "SealedBookAllItem[6]",
      },
      tabs: {
        shentong: { open: "shentongbtn", popups: { skill: "SealedBookAllItem[0]" } },
        secrets: "mishuBtn",
        bigSkill: {
          open: "bigskillBtn",
          popups: {
            attrs: "BigSkillView > attrBtn",
            pills: "BigSkillView > pillBtn",
            star: "BigSkillView > starBtn",
            fight: "BigSkillView > fightBtn",
          },
        },
      },
    },
    weaponPreview: { frame: "LegendWeaponPreFrame" },
    weapon: {
      frame: "LegendWeaponFrame",
      open: openWeapon,
      popups: { attrs: "LegendWeaponUgView > attrBtn", rename: "renameBtn" },
      tabs: { souls: { open: "TabRow > 剑魄", popups: { soul: "WeaponSoulItem[0]" } } },
    },
    weaponTip: { open: (game) => openTip(game, itemOf(LegendTrack.Weapon, 11)) },
    wornSkills: {
      // The player's own uid is used, so the skills shown are the ones he wears himself.
      open: (game) => game.evaluate(({ App }) => App.chat.showPlayerInfoByUid(App.playerVo.uid)),
      close: "closeBtn",
    },
  },
});
