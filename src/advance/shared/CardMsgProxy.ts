/*
 * Listens for the pushes that a system's channels name, writes their changed keys into the model's
 * records, and then dispatches the channels' events. A push may serve several facets, so records
 * are written first and events follow, stars before the rest.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import { type CardRecord, type Channel, FACETS } from "./CardSystem";
import type { CardState } from "./rules/CardState";

/** Copies the pushes of a card system into its model, and announces them. */
export class CardMsgProxy extends MessageProxy {
  constructor(private readonly model: CardState) {
    super();
  }

  protected override addEvent(): void {
    const { channels } = this.model.system;
    // The set leaves one listener for each push, so facets that share one are not handled twice.
    const pushes = new Set(FACETS.flatMap((facet) => channels[facet]?.push ?? []));
    for (const push of pushes) this.listen(push, (changes) => changes && this.onPush(push, changes));
  }

  /** All the facets that share a push are up to date before any of them is announced. */
  private onPush(push: Channel["push"], changes: CardRecord): void {
    const { system, records } = this.model;
    const facets = FACETS.filter((facet) => facet !== "star").filter((facet) => system.channels[facet]?.push === push);
    for (const facet of facets) this.oto(changes, records[facet]);
    if (push === system.channels.star?.push) this.onStars(changes);
    const events = new Set(facets.flatMap((facet) => system.channels[facet]?.event ?? []));
    for (const event of events) DispatcherManager.dispatch(event);
  }

  private onStars(changes: CardRecord): void {
    const { model } = this;
    const { channels, useEvent, types, artType = types.card } = model.system;
    const cards = App.common.showsChanges ? this.cardsIn(changes) : [];
    // This must run before the stars are copied below: a card is new when the push says 1 while
    // the model still says 0.
    for (const sonType of cards) {
      const isNew = changes[model.keyOf("star", sonType)] === 1 && model.getStarGrade(sonType) === 0;
      if (isNew) App.aqueue.addAction(ShowAvatarAction, types.card, sonType, 1, artType);
    }

    const worn = model.getCurrIll();
    this.oto(changes, model.records.star);
    if (useEvent && model.getCurrIll() !== worn) DispatcherManager.dispatch(useEvent);
    // Carries the highest son type of the push, or 0 when changes are not being shown.
    if (channels.star?.event) DispatcherManager.dispatch(channels.star.event, cards.at(-1) ?? 0);
  }

  /** The son types whose star a push carries, rising. */
  private cardsIn(changes: CardRecord): number[] {
    const starKey = new RegExp(`^${this.model.system.channels.star?.prefix ?? ""}(\\d+)$`);
    const sonTypes = Object.keys(changes).flatMap((key) => starKey.exec(key)?.[1] ?? []);
    // Sorted as numbers, so 3 comes before 12; as text, 12 would lead.
    return sonTypes.map(Number).sort((a, b) => a - b);
  }
}
