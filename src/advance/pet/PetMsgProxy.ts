/*
 * Handles the pushes of the pet cards, and adds an event for each track in a grade push to what
 * the shared proxy does.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import type { CardRecord } from "@/advance/shared/CardSystem";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { PetPush } from "./protocol";

export class PetMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.pet);
  }

  protected override addEvent(): void {
    // Registered before the shared listeners, so that the events with a track go out ahead of the
    // general one.
    this.listen(PetPush.grade, this.announceTracks);
    super.addEvent();
  }

  private announceTracks(changes: CardRecord | undefined): void {
    // The records are updated first, so that whoever hears the event reads the new grade.
    this.oto(changes, App.pet.records.grade);
    // Keys that are not whole numbers drop out: { 1: 5, gp_1: 160 } announces track 1 only, as
    // gp_1 becomes NaN. An undefined push announces nothing.
    const tracks = Object.keys(changes ?? {}).map(Number);
    for (const track of tracks.filter(Number.isInteger)) DispatcherManager.dispatch(GEvent.PET_GRADE, track);
  }
}
