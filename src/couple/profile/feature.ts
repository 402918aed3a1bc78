import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import type { PersonCard } from "@/social/people/PersonCard";
import { profileTabs } from "@/social/profile/profileTabs";
import { lazyPage } from "@/widgets/kit/Tab";

declare module "@/social/profile/OtherPlayerVo" {
  interface OtherPlayerInfo {
    /** Whom the player is married to, and for how many days. A null takes the place of a marriage that has ended. */
    cp?: (PersonCard & { days: number }) | null;
  }
}

export default defineFeature({
  register() {
    profileTabs.register("couple", {
      key: "couple",
      label: "chat63",
      order: 40,
      page: lazyPage("CpInfoView", () => import("./views/CpInfoView")),
      shown: () => App.platform.isOpenChange,
    });
  },
});
