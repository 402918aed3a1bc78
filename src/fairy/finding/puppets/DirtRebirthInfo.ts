import type { DirtRebirthRecord, PuppetInfo } from "../protocol";

/** The puppets, and what their page remembers of them. */
export class DirtRebirthInfo implements DirtRebirthRecord {
  slots: DirtRebirthRecord["slots"] = {};
  list: DirtRebirthRecord["list"] = [];
  refreshed = 0;
  /** The slot for which a likeness is being chosen. */
  selTid = 0;
  /** The slot whose puppet has just changed, until it has been presented. */
  chgId = 0;

  /** All puppets, by slot. */
  get db(): Record<number, PuppetInfo> {
    return Object.fromEntries(
      Object.entries(this.slots).flatMap(([slot, { puppet }]) => (puppet ? [[slot, puppet]] : [])),
    );
  }

  update({ slots, list, refreshed }: DirtRebirthRecord): void {
    const known = Object.keys(this.slots).length > 0;
    const changed = Object.keys(slots).find((slot) => {
      const puppet = slots[Number(slot)]?.puppet;
      return puppet !== undefined && puppet.uid !== this.slots[Number(slot)]?.puppet?.uid;
    });
    if (known && changed) this.chgId = Number(changed);
    Object.assign(this, { slots, list, refreshed });
  }
}
