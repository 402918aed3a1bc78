/*
 * Maps the kind of an operate result, its `c`, to what the player sees or which event is
 * dispatched. `CommonMsgProxy` looks the reaction up for each push and calls it with the whole
 * result. The plain kinds enter the registry when the common feature registers; other kinds come
 * from the features that own them.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Registry } from "@/core/features/Registry";
import { Language } from "@/core/text/Language";
import { showNotice, showTip } from "./notices";
import type { OperateResult } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    UPSTAR_FAIL: [result: number];
    GET_CASTSOUL_INFO: [result: number];
    SMELTING_PROMPT: [result: number];
    FAIL_AUCTION: [];
    GM_CHAT_DEL_WINDOW: [userId: number];
  }
}

type Reaction = (result: OperateResult) => void;

/** What the player sees of an operate result, by its kind. A feature registers the kinds that need its code. */
export const operateResults = new Registry<number, Reaction>("operate results");

const SUCCESS = 1;
const FAILURE = 2;
const WAR_GOD_HALL_KIND = 13;
const GUILD_BID_KIND = 19;

/**
 * Any result but 1 takes the second key: kind 11 with 0 shows `buy07`. With a single key the text
 * is the same whatever the result.
 */
const tip =
  (successKey: string, otherKey = successKey): Reaction =>
  ({ r }) =>
    showTip(r === SUCCESS ? successKey : otherKey);

/** The kinds that come down to a text or an event. */
const PLAIN_REACTIONS: Record<number, Reaction> = {
  // Only a result of exactly 2 is announced; 0 stays as silent as success.
  3: ({ r }) => r === FAILURE && DispatcherManager.dispatch(GEvent.UPSTAR_FAIL, r),
  4: ({ r }) => DispatcherManager.dispatch(GEvent.GET_CASTSOUL_INFO, r),
  5: ({ r }) => DispatcherManager.dispatch(GEvent.SMELTING_PROMPT, r),
  6: ({ r }) => showNotice(Language.getString(r === SUCCESS ? "platform22_1" : "platform22_2")),
  7: () => {
    DispatcherManager.dispatch(GEvent.FAIL_AUCTION);
    showTip("auction41");
  },
  8: tip("s19_1", "s20"),
  10: tip("indulge28"),
  11: tip("buy06", "buy07"),
  14: tip("explore13"),
  15: tip("Award18", "children26"),
  16: ({ r }) => r === FAILURE && showTip("cp179"),
  17: tip("legendweapon27"),
  // The id is optional in the payload, and listeners get 0 when it is absent.
  20: ({ userId = 0 }) => {
    showTip("chat159");
    DispatcherManager.dispatch(GEvent.GM_CHAT_DEL_WINDOW, userId);
  },
};

export function registerPlainOperateResults(): void {
  // `Object.entries` gives the kinds as strings, while a push looks them up by number.
  for (const [kind, reaction] of Object.entries(PLAIN_REACTIONS)) operateResults.register(Number(kind), reaction);
  // Kinds 13 and 19 have no entry in the table above, so their reactions have to be registered
  // elsewhere.
  operateResults.expect([WAR_GOD_HALL_KIND, GUILD_BID_KIND]);
}
