/*
 * Extends a card account with the phantom god's own records, so that one object answers for both.
 * `PhantomState` does the reckoning and asks for goods, fight slots and finished tasks through the
 * callbacks given here. Changes go through `store`, which merges them into `god.records`, pushes
 * them and then has the power refreshed.
 */
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { isClaimed } from "@sandbox/server/guide/tasks/taskBook";
import { type Player, playerRecord } from "@sandbox/server/runtime";
import { emptyPhantomRecords, type PhantomRecords } from "@/advance/phantom/PhantomRecords";
import { PhantomState } from "@/advance/phantom/PhantomState";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { PhantomPush, PhantomType } from "@/advance/phantom/protocol";
import { powerOf, swallowedAttrs, systemAttrs } from "@/advance/shared/rules/cardAttrs";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { TemplateManager } from "@/core/config/TemplateManager";
import { meets } from "../../core/conditions";

const phantomRecords = playerRecord("phantomGod", emptyPhantomRecords);

const PUSHES = {
  main: PhantomPush.mainSkill,
  parts: PhantomPush.parts,
  suits: PhantomPush.suits,
  skills: PhantomPush.skills,
  bless: PhantomPush.bless,
} as const;
/**
 * Taken from the keys of `PUSHES`, so a facet added there is also sent at login.
 */
export const PHANTOM_FACETS = Object.keys(PUSHES) as (keyof typeof PUSHES)[];

/** One player's stored phantom god, for the length of a request. */
export class PhantomAccount extends CardAccount {
  readonly god: PhantomState;

  constructor(player: Player) {
    super(player, phantomSystem);
    this.god = new PhantomState(this, phantomRecords.of(player), {
      countOf: (tid) => countOf(player, tid),
      // The slots are counted anew at each call from the conditions that the player meets, and are
      // not stored.
      fightSlots() {
        const slots = PrivilegeTempCate.instance.getTempByMasAndSonType(PhantomType.fightSlot, 1);
        return slots.filter((slot) => meets(player, slot)).length;
      },
      // A task must be claimed, not just complete, and an id without a row counts as not done.
      isTaskDone(tid) {
        const task = TemplateManager.getTaskById(tid);
        return task !== undefined && isClaimed(player, task);
      },
    });
  }

  /** What the phantom god gives to the player's power. */
  get power(): number {
    return powerOf(sumAttrs([...systemAttrs(this), swallowedAttrs(this), ...this.god.attrs()]));
  }

  /** Stores and pushes changes of one of the records that only the phantom god has. */
  store<Facet extends keyof PhantomRecords>(facet: Facet, changes: Partial<PhantomRecords[Facet]>): void {
    // The merge is shallow: keys missing from `changes` stay, but a nested map such as `use_` is
    // replaced whole, so callers must pass it complete.
    Object.assign(this.god.records[facet], changes);
    this.player.push<object>(PUSHES[facet], changes);
    refreshPower(this.player);
  }

  /** Sends a whole record, as at login. */
  send(facet: keyof PhantomRecords): void {
    this.player.push<object>(PUSHES[facet], this.god.records[facet]);
  }
}
