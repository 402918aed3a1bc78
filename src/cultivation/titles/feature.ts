/*
 * Joins the titles to the rest of the game: the model, the message proxy, two popups, red points,
 * a grade condition, a chat link and a jump. Other modules reach the titles through slots that
 * register fills with functions. These read App.appell when they are called, so they give the
 * state of that moment. The declarations widen shared interfaces so that the new names are typed
 * everywhere.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { RoleTab } from "@/role/frame/RoleTab";
import { TITLE_SWITCH, titleBookSlot } from "@/role/personalize/titleBookSlot";
import { chatShows } from "@/social/chat/chatLinks";
import { titleView } from "@/widgets/names/BaseAppellView";
import { titleSlot } from "@/world/avatar/plates/PlateTitle";
import { AppellManager } from "./AppellManager";
import { AppellMsgProxy } from "./AppellMsgProxy";
import { TITLE_GRADE_CONDITION, TITLE_JUMP } from "./protocol";
import { TITLE_PAGES, titleChecks } from "./redPoints";
import type { AppellActivityFrame } from "./views/AppellActivityFrame";
import type { TitleShowPop } from "./views/TitleShowPop";

type TitleChecks = typeof titleChecks;

declare module "@/core/App" {
  interface AppMembers {
    appell: AppellManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /**
     * Carries the ids of the titles whose rows have just been merged.
     */
    APPELL_INFO_UPDATE: [titleIds: number[]];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TitleChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    AppellActivityFrame: AppellActivityFrame;
    TitleShowPop: TitleShowPop;
  }
}

/**
 * Both the count and the list of a page go through this filter, so they agree on which titles are
 * shown.
 */
const listed = (type: number) =>
  App.appell.getAllAppellTempByType(type).filter((title) => App.appell.checkIsShow(title));

export default defineFeature({
  models: () => ({ appell: AppellManager.instance }),
  proxies: [AppellMsgProxy],
  popups: {
    // Loaded on demand; the imports of both views at the top are of types alone and bring in no
    // code.
    AppellActivityFrame: () => import("./views/AppellActivityFrame"),
    TitleShowPop: () => import("./views/TitleShowPop"),
  },
  register() {
    addRedPointChecks(titleChecks);
    addCondition(TITLE_GRADE_CONDITION, {
      progress(tid) {
        const title = TemplateManager.getAppellTempById(Number(tid));
        // A title that is not active counts as grade 0 whatever grade its row holds, and so does
        // an unknown id.
        return title?.isact ? (title.grade ?? 0) : 0;
      },
    });
    titleSlot.fill({ createView: titleView, isEffectAppell: (titleId) => App.player.isEffectAppell(titleId) });
    titleBookSlot.fill({
      categories: TITLE_PAGES,
      event: GEvent.APPELL_INFO_UPDATE,
      power: () => App.appell.totalCap,
      progress: (type) => {
        const titles = listed(type);
        // With 12 titles listed and 5 of them active this gives 5 of 12; hidden ones are left out
        // of both numbers.
        return { active: titles.filter(({ isact }) => isact).length, shown: titles.length };
      },
      // The titles are filtered after the import has resolved, so changes that arrive during
      // loading are still taken in.
      createList: async (type) => (await import("./views/createTitleList")).createTitleList(listed(type)),
    });
    // Whoever opens the link passes on the id and grade from the chat item, not the player's own
    // state.
    chatShows.register(0, ({ item }) => void App.ui.showPopup("TitleShowPop", item?.tid, item?.gr));
    addJump(TITLE_JUMP, () => SwitchHelps.openRoleFrame(RoleTab.Titles), {
      openType: TITLE_SWITCH,
      page: UIConst.ROLE,
    });
  },
});
