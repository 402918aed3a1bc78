/*
 * Turns calls such as `sendStar(3)` into socket messages, by way of the system's own table of
 * operations. All of them pass through `send`, which looks up the operation, takes its first entry
 * as the message id and fills the remaining patterns with the values given.
 */
import { App } from "@/core/App";
import { request } from "@/core/net/messages";
import type { CardSystem } from "./CardSystem";
import { fillPattern, type OperationName, type OperationValues } from "./operations";
import { MAIN_TRACK } from "./rules/CardState";

/** The requests of a card system. One that the system does not have sends nothing. */
export function cardRequests({ operations }: CardSystem) {
  // Values left out are left to `fillPattern`, so a caller names just those that its operation
  // uses.
  function send(name: OperationName, values: Partial<OperationValues> = {}): void {
    const operation = operations[name];
    if (!operation) return;
    const [id, ...patterns] = operation;
    App.socket.sendArgs(request<unknown[]>(id), ...fillPattern(patterns, values));
  }

  return {
    // The flag travels as a number: true is sent as 1, false as 0.
    sendGrade: (oneKey = true, son = MAIN_TRACK) => send("grade", { son, oneKey: Number(oneKey) }),
    sendStar: (son: number) => send("star", { son }),
    useSkin: (son: number) => send("wear", { son }),
    usePill: () => send("poolPill"),
    newUsePill: (son: number, kind: number) => send("pill", { son, kind }),
    onekeyUsepill: (son: number) => send("allPills", { son }),
    sendSkill: () => send("skill"),
    sendFetter: (son: number) => send("fetter", { son }),
    sendTalent: (son: number) => send("talent", { son }),
    requestAwake: (son: number) => send("awake", { son }),
  };
}

export type CardRequests = ReturnType<typeof cardRequests>;
