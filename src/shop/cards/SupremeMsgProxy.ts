/*
 * Copies the activity and daily reward flags of cards 1 and 2 from the pushed states into
 * App.supreme.supremeVO, then announces the change.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { CardPush, type CardStates } from "./protocol";

const FLAGS = [
  ["isGold", "o1"],
  ["isPoint", "o2"],
  ["isgetGold", "c1"],
  ["isgetPoint", "c2"],
] as const;

/** Reads the supreme cards from the states of the privilege cards. */
export class SupremeMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(CardPush.states, this.onStates);
  }

  private onStates(states: CardStates | undefined): void {
    if (!states) return;
    for (const [flag, field] of FLAGS) {
      // An absent field leaves its flag alone, while a 0 clears it. A push of only c1 = 1 sets
      // isgetGold and keeps the other three.
      if (states[field] !== undefined) App.supreme.supremeVO[flag] = Boolean(states[field]);
    }
    DispatcherManager.dispatch(GEvent.PRIVILEGE_CARD_UPDATE);
  }
}
