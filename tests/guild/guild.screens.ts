/*
 * Describes the guild's windows for the screen sweep: how to reach each one, and which tabs and
 * pop-ups to visit inside it. Screens that need a guild found one first in their prepare step, and
 * several share the same richer setup. Where a plain button or frame name is not enough, a
 * function drives the client instead.
 */
import { feed } from "@sandbox/server/guild/beasts";
import { guildOf } from "@sandbox/server/guild/guilds";
import { UIConst } from "@/core/ui/UIConst";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { once } from "../driver/sweep/once";
import { foundGuild, study } from "./guildSteps";

/** As last week's member and officer, who has taken one of the two eggs. */
async function openEggs(game: Game): Promise<void> {
  await game.evaluate(({ App, DispatcherManager }) => {
    // The egg state is set in the client alone, and the event makes the views take it up before
    // the button is tapped.
    Object.assign(App.family.monsterEggInfo, { cycle_last: 1700, melc: 1, mes_2: 1 });
    DispatcherManager.dispatch("FAMILY_MONSTER_EGG");
  });
  await game.tap("eggBtn");
}

/**
 * Shared by the guild, altar and depot screens. foundGuild does nothing for a player who already
 * has a guild, but a second run of feed would feed the beast again, so the whole setup is wrapped
 * in once.
 */
const build = once(async (game) => {
  await foundGuild(game);
  await game.onServer((player) => {
    const guild = guildOf(player);
    if (!guild) return;
    guild.built = 10_000;
    feed(guild, player, 900);
  });
});

export default defineScreens({
  screens: {
    guildless: { frame: UIConst.FAMILY_SELECT, tabs: { founding: "创立仙盟" } },
    guild: {
      frame: UIConst.FAMILY,
      prepare: build,
      popups: { welfare: "salaryBoxBtn", donations: "upgradeBtn", worship: "ppGroup" },
      tabs: {
        info: { open: "详情", popups: { badges: "badgeBtn" } },
        members: { open: "成员", popups: { card: "FamilyMemberItem[3]" } },
        applicants: "申请",
        beast: { open: "beastTab", popups: { skill: "lightBtn", boxes: "boxBtn", eggs: openEggs, ranks: "rankBtn" } },
      },
    },
    guildNewcomer: {
      // Discarding the value with void keeps the pop-up object from becoming the result of
      // evaluate.
      open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("FamilyNewbieGuidePop")),
      close: "closeBtn",
    },
    guildShop: { frame: "FamilyTreasureFrame" },
    guildAltar: { frame: "SectAltarFrame", prepare: build, tabs: { treasury: "tab_palace" } },
    guildDepot: {
      frame: UIConst.FAMILYDEPOT,
      prepare: build,
      popups: { donation: "donateBtn", smelting: "smeltBtn", taking: "FDepotBagItem[2]" },
      tabs: { bids: "竞拍", bidShop: "竞拍商店" },
    },
    blood: {
      // The blood page is reached from the beast tab inside the guild frame, so that frame is
      // opened here and closed as a whole afterwards.
      async prepare(game) {
        await foundGuild(game);
        await game.openFrame(UIConst.FAMILY);
        await game.tap("beastTab");
      },
      open: "bloodTab",
      close: (game) => game.closeFrame(UIConst.FAMILY),
    },
    college: {
      frame: "FamilyCollegeFrame",
      // The pop-up takes the player further on every visit.
      async prepare(game) {
        // The guild has to come first, since study sends its college requests in the name of a
        // member.
        await foundGuild(game);
        await study(game);
      },
      popups: { advance: "FamilyCollegeUpgrade > upBtn" },
      tabs: { elements: "六合", stars: { open: "星位", popups: { skill: "skillGroup" } } },
    },
  },
});
