import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import { type CardRecord, FACETS } from "./CardSystem";
import type { CardState } from "./rules/CardState";

/** Copies the pushes of a card system into its model, and announces them. */
export class CardMsgProxy extends MessageProxy {
  constructor(private readonly model: CardState) {
    super();
  }

  protected override addEvent(): void {
    const { system, records } = this.model;
    for (const facet of FACETS) {
      if (facet === "star") continue;
      const channel = system.channels[facet];
      if (channel) this.mirror(channel.push, records[facet], ...(channel.event ? [channel.event] : []));
    }
    this.listen(system.channels.star.push, this.onStars);
  }

  private onStars(changes: CardRecord): void {
    const { model } = this;
    const { channels, useEvent, types, artType = types.card } = model.system;
    const cards = App.common.showsChanges ? this.cardsIn(changes) : [];
    for (const sonType of cards) {
      const isNew = changes[model.keyOf("star", sonType)] === 1 && model.getStarGrade(sonType) === 0;
      if (isNew) App.aqueue.addAction(ShowAvatarAction, types.card, sonType, 1, artType);
    }

    const worn = model.getCurrIll();
    Object.assign(model.records.star, changes);
    if (useEvent && model.getCurrIll() !== worn) DispatcherManager.dispatch(useEvent);
    if (channels.star.event) DispatcherManager.dispatch(channels.star.event, cards.at(-1) ?? 0);
  }

  /** The son types whose star a push carries, rising. */
  private cardsIn(changes: CardRecord): number[] {
    const starKey = new RegExp(`^${this.model.system.channels.star.prefix ?? ""}(\\d+)$`);
    const sonTypes = Object.keys(changes).flatMap((key) => starKey.exec(key)?.[1] ?? []);
    return sonTypes.map(Number).sort((a, b) => a - b);
  }
}
