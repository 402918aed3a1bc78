import { defineFeature } from "@/core/features/defineFeature";
import { ProfileMsgProxy } from "./ProfileMsgProxy";
import type { PlayerInfoAlert } from "./views/PlayerInfoAlert";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    PlayerInfoAlert: PlayerInfoAlert;
  }
}

export default defineFeature({
  proxies: [ProfileMsgProxy],
  popups: { PlayerInfoAlert: () => import("./views/PlayerInfoAlert") },
});
