/*
 * Registers the secret area with the rest of the game: its model, its frame, its red dot, its open
 * helpers and its button on the left bar. The event object describes the screen once, and both
 * addDrawEvent and the open helper use it. A click on the bar goes through openSecretArea to
 * openSecretAreaN and from there to openDrawEvent. The frame and the pages are imported
 * dynamically, so their code loads when they are needed.
 */
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { lazyPage } from "@/widgets/kit/Tab";
import { addDrawEvent, type DrawEventScreen, drawEventDot, openDrawEvent } from "../drawEvent/addDrawEvent";
import { ActivityType } from "../model/ActivityType";
import { SECRET_AREA, SECRET_AREA_JUMP } from "./protocol";
import { SecretAreaManager } from "./SecretAreaManager";
import type { SecretAreaFrame } from "./views/SecretAreaFrame";

/**
 * These declarations only inform the type checker. The values behind them come from models, frames
 * and register below, so a name changed here must change there too.
 */
declare module "@/core/App" {
  interface AppMembers {
    sa: SecretAreaManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkSecretAreaEnterRed(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openSecretArea(): void;
    /** Opens the tab of an activity type. */
    openSecretAreaN(isMain?: boolean, type?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SecretAreaFrame: SecretAreaFrame;
  }
}

const event: DrawEventScreen = {
  terms: SECRET_AREA,
  screen: UIConst.SECRET_AREA,
  jump: SECRET_AREA_JUMP,
  title: "secret_area_rank",
  guildTitle: "secret_area_guild_rank",
  // A function rather than the instance, so the manager is not created while this module loads.
  model: () => SecretAreaManager.instance,
  // The draw page calls for attention when a draw is due or when at least one great box is earned
  // and not yet taken.
  redDot: (model) => model.isDrawDue || SecretAreaManager.instance.greatBoxes.ready > 0,
  pages: {
    draw: lazyPage("SecretAreaView", () => import("./views/SecretAreaView")),
    tasks: lazyPage("SecretAreaTaskView", () => import("./views/secretAreaPages")),
    shop: lazyPage("SecretAreaShopView", () => import("./views/secretAreaPages")),
  },
};
const secretAreaDot = drawEventDot(() => SecretAreaManager.instance);

export default defineFeature({
  models: () => ({ sa: SecretAreaManager.instance }),
  frames: { [UIConst.SECRET_AREA]: () => import("./views/SecretAreaFrame") },
  register() {
    addDrawEvent(event);
    addRedPointChecks({ checkSecretAreaEnterRed: secretAreaDot.check });
    addOpenHelpers({
      openSecretArea: () => SwitchHelps.openSecretAreaN(),
      // The first argument is ignored. The type falls back to the main activity when it is left
      // out, which is how openSecretArea lands on the draw page's activity.
      openSecretAreaN: (_isMain, type = ActivityType.SecretArea) => openDrawEvent(event, type),
    });
    addBarButton("left", {
      type: "SECRET_AREA",
      switches: [SECRET_AREA.switchId],
      // The switch alone does not bring up the button: the manager must also list at least one
      // activity, which is checked again on the two events below.
      check: () => SecretAreaManager.instance.getFunnyList().length > 0,
      recheckOn: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
      click: () => SwitchHelps.openSecretArea(),
      dot: secretAreaDot,
    });
  },
});
