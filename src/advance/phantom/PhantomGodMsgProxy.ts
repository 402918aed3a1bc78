/*
 * Sends the requests of the phantom god and stores what the server pushes about it. The shared
 * proxy handles the card records; the parts, suits, skills and blessing are mirrored into
 * App.phd.god, each with its own event. Main skill pushes take a path of their own, because they
 * can also change who fights.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { showNewSkill } from "@/items/activation/showNewSkill";
import type { MainSkillRecord } from "./PhantomRecords";
import { PhantomPush, PhantomRequest, PhantomType } from "./protocol";

export class PhantomGodMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.phd);
  }

  /** An operation, and what it is about. */
  static sendPhantom(op: number, a: number | null = null, b: number | null = null, c: number | null = null): void {
    // All four places are always sent, with null for those that the operation does not use.
    App.socket.sendArgs(PhantomRequest.phantom, op, a, b, c);
  }

  static reqBlessInfo(): void {
    App.socket.sendArgs(PhantomRequest.bless, null);
  }

  protected override addEvent(): void {
    super.addEvent();
    const { records } = App.phd.god;
    this.listen(PhantomPush.mainSkill, this.onMainSkill);
    this.mirror(PhantomPush.parts, records.parts, GEvent.PHD_QI_STAR);
    this.mirror(PhantomPush.suits, records.suits, GEvent.PHD_SUIT);
    this.mirror(PhantomPush.skills, records.skills, GEvent.PHD_TALENT_SKILL);
    this.mirror(PhantomPush.bless, records.bless, GEvent.PHANTOM_BLESS);
  }

  private onMainSkill(changes: MainSkillRecord): void {
    // An empty push ends here, with no event.
    if (!changes || Object.keys(changes).length === 0) return;
    const { god } = App.phd;
    // Both values must be read before the merge below, or there would be nothing to compare the
    // new state with.
    const before = god.getIllInfo();
    const hadSkill = god.getMainSkillGrade() > 0;
    this.oto(changes, god.records.main);
    // The new skill is presented only when its grade leaves zero: going from 0 to 1 shows it, from
    // 1 to 2 does not.
    if (App.common.showsChanges && !hadSkill && god.getMainSkillGrade() > 0)
      showNewSkill(rowOf(PhantomType.mainSkill, MAIN_TRACK));
    const after = god.getIllInfo();
    // Slots from both sides are compared, so that an emptied slot counts as well as a newly filled
    // one. With card 7 in slot 1 before and no slot 1 after, 7 differs from undefined and PHD_USE
    // goes out.
    const slots = new Set([...Object.keys(before), ...Object.keys(after)]);
    if ([...slots].some((slot) => before[slot] !== after[slot])) DispatcherManager.dispatch(GEvent.PHD_USE);
    // Sent for every push that is not empty, after PHD_USE if the fighters changed.
    DispatcherManager.dispatch(GEvent.PHD_MAIN_SKILL);
  }
}
