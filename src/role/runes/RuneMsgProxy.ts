/*
 * Carries rune traffic between the server and the model in App.rune. Each push is first written
 * into the model and then announced by an event, so listeners read the new state. Requests go out
 * through static methods, and a refining also notes what is held, so that its result can be
 * recovered if the answer is lost.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import {
  ENGRAVINGS,
  REFINE_ROUND,
  type RefineKind,
  type RuneChoice,
  type RuneEntry,
  type RuneOp,
  RunePush,
  RuneRequest,
  type RuneState,
} from "./protocol";

/**
 * Puts all the runes into the model before the single event, so a batch of ten is announced once.
 * An empty or missing list announces nothing.
 */
function takeRefined(runes: readonly RuneEntry[] = []): void {
  if (runes.length === 0) return;
  for (const entry of runes) App.rune.addRuneGoods(entry);
  DispatcherManager.dispatch(GEvent.RUNE_SYNTHESIS_LIST);
}

export class RuneMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(RunePush.state, this.takeState);
    this.listen(RunePush.refined, (payload) => takeRefined(payload?.runes));
    // Once data has been renewed, runes whose answer did not arrive are found by comparing the bag
    // with the snapshot of awaitRefined, and then take the same path as a push.
    DispatcherManager.addListener(GEvent.DATA_RENEWED, () => takeRefined(App.rune.findRefined()));
    this.listen(RunePush.engraved, (grades) => {
      if (!grades) return;
      // A grade that is missing or 0 keeps the value already held.
      for (const key of ENGRAVINGS) App.rune[`engraved${key}`] = grades[key] || App.rune[`engraved${key}`];
      DispatcherManager.dispatch(GEvent.ENGRAVED_UPDATE);
    });
    this.listen(RunePush.resolved, (fields) => {
      // The resolved runes no longer count as chosen, so the selection is emptied before the
      // listeners run.
      App.rune.selectedGoods = [];
      this.oto(fields, App.rune.fRuneInfo);
      DispatcherManager.dispatch(GEvent.FRUNE_INFO_UPDATE);
    });
    this.listen(RunePush.composed, (result) => {
      if (!result) return;
      App.rune.composeRuneAttrs = result.ca;
      App.rune.itemId = result.ii;
      DispatcherManager.dispatch(GEvent.UPDATE_COMPOSE_HIGH_RUNE);
    });
  }

  /**
   * Takes a partial state: fields that are absent leave the model as it was.
   */
  private takeState(state: RuneState | undefined): void {
    if (!state) return;
    const model = App.rune;
    if (state.rune) model.runegrade = state.rune;
    // The server counts refinings made, the model those left: 3 made of 10 gives 7.
    if (state.r !== undefined) model.r = REFINE_ROUND - state.r;
    if (state.p !== undefined) model.pointCount = REFINE_ROUND - state.p;
    if (state.po) {
      // Slots count from 1 and the array from 0, so slot 1 goes to index 0. An id of 0 is written
      // too, which empties the slot. Slots not named keep theirs.
      for (const [slot, id] of Object.entries(state.po)) model.setSymbol[Number(slot) - 1] = id;
      DispatcherManager.dispatch(GEvent.RUNE_SITE);
    }
    if (state.ae !== undefined) model.ae = state.ae;
    if (state.cap) model.cap = state.cap;
    DispatcherManager.dispatch(GEvent.RUNE_SYNTHESIS);
  }

  static sendRuneRefine(kind: RefineKind, times: number): void {
    // Must come before sending, so that the snapshot of held runes cannot contain the ones this
    // refining brings.
    App.rune.awaitRefined(times);
    App.socket.sendArgs(RuneRequest.refine, null, kind, times);
  }

  static sendInlayRune(slot: number, id: number): void {
    App.socket.sendArgs(RuneRequest.inlay, null, null, id, slot);
  }

  static sendUpGrade(id: number): void {
    App.socket.sendArgs(RuneRequest.upgrade, null, id);
  }

  static sendRune(op: RuneOp, a: number, b: number, choice: RuneChoice): void {
    App.socket.sendArgs(RuneRequest.operate, op, a, b, choice);
  }
}
