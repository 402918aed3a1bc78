/*
 * Plugs the mails into the game: the model becomes App.email, the proxy feeds it, and the list and
 * the single mail are views imported when they are first needed. The declarations give those names
 * and the events their types for the rest of the program. A button slot opens the list and reads
 * its state straight from the model.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import { bindSlot } from "@/mainui/bindSlot";
import { EmailManager } from "./EmailManager";
import { EmailMsgProxy } from "./EmailMsgProxy";
import type { EmailFrame } from "./views/EmailFrame";
import type { EmailSmallFrame } from "./views/EmailSmallFrame";

declare module "@/core/App" {
  interface AppMembers {
    email: EmailManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    EMAIL_LIST_UPDATE: [];
    /** The details of these mails have come. */
    EMAIL_DETAIL_UPDATE: [eids: number[]];
    /**
     * The list is empty when a push named only mails that the model did not know.
     */
    DELETE_EMAIL: [eids: number[]];
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    EmailFrame: EmailFrame;
  }
  interface Popups {
    EmailSmallFrame: EmailSmallFrame;
  }
}

/**
 * A push of deletions fires only the last of these, and details can mark a mail as read, so the
 * button and its dot need all three.
 */
const MAIL_EVENTS = [GEvent.EMAIL_LIST_UPDATE, GEvent.EMAIL_DETAIL_UPDATE, GEvent.DELETE_EMAIL] as const;

export default defineFeature({
  models: () => ({ email: EmailManager.instance }),
  proxies: [EmailMsgProxy],
  frames: { [UIConst.Email]: () => import("./views/EmailFrame") },
  popups: { EmailSmallFrame: () => import("./views/EmailSmallFrame") },
  register() {
    bindSlot("emailBtn", {
      click: () => App.ui.open(UIConst.Email),
      check: () => App.email.emailArray.length > 0,
      recheckOn: MAIL_EVENTS,
      dot: { check: () => App.email.emailArray.some(({ isPending }) => isPending), events: MAIL_EVENTS },
    });
  },
});
