/*
 * Puts the chat manager on `App` as `sectwarchat` and passes it the lines of `CHAT_UPDATE`. The
 * manager keeps those of its channel and announces them as `SECTWAR_CHAT`.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import type { GuildWarLine } from "@/social/barrage/guildWarLines";
import { SectWarChatManager } from "./chat/SectWarChatManager";

declare module "@/core/App" {
  interface AppMembers {
    sectwarchat: SectWarChatManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Somebody on the player's map has said something. */
    SECTWAR_CHAT: [line: GuildWarLine];
    /**
     * The picked emoticons have changed. It carries no data; listeners read `curEmoticonTxt`.
     */
    SECTWAR_INPUT_EMOTICON: [];
  }
}

export default defineFeature({
  models: () => ({ sectwarchat: SectWarChatManager.instance }),
  start: () => DispatcherManager.addListener(GEvent.CHAT_UPDATE, (line) => App.sectwarchat.hear(line)),
});
