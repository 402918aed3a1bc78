import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundGuild } from "./guildSteps";

export default defineScreens({
  screens: {
    guildless: { frame: UIConst.FAMILY_SELECT, tabs: { founding: "创立仙盟" } },
    guild: {
      async open(game) {
        await foundGuild(game);
        await game.openFrame(UIConst.FAMILY);
      },
      close: (game) => game.closeFrame(UIConst.FAMILY),
      popups: { welfare: "salaryBoxBtn", donations: "upgradeBtn", worship: "ppGroup" },
      tabs: {
        info: "详情",
        members: { open: "成员", popups: { card: "FamilyMemberItem[3]" } },
        applicants: "申请",
      },
    },
    guildNewcomer: {
      open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("FamilyNewbieGuidePop")),
      close: "closeBtn",
    },
    guildShop: { frame: "FamilyTreasureFrame" },
    guildAltar: { frame: "SectAltarFrame" },
    guildDepot: {
      frame: UIConst.FAMILYDEPOT,
      popups: { donation: "donateBtn", smelting: "smeltBtn", taking: "FDepotBagItem[2]" },
      tabs: { bids: "竞拍", bidShop: "竞拍商店" },
    },
  },
});
