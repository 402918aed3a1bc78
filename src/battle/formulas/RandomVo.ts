import { PER_MILLE } from "@/core/utils/shares";
import { random } from "@/engine/time/random";

const NAMED_ROLLS = 12;

/** The rolls of one unit's current hit, each a fraction from 0 to 1. */
export class RandomVo {
  /** The server's values in per mille, used in a circle. */
  ranList: readonly number[] | undefined;
  /** How many places lie in front of the named rolls. */
  totalLen = 0;

  private startIndex = 0;
  private drawn = 0;
  private readonly values: number[] = [];

  /** Where in the server's list the unit began; it is reported with its hits. Setting it begins there. */
  get currIndex(): number {
    return this.startIndex;
  }

  set currIndex(index: number) {
    this.startIndex = index;
    this.drawn = index;
  }

  /** Makes the next value the start, so that the report of the coming attack says where its rolls begin. */
  markStart(): void {
    this.currIndex = this.ranList?.length ? this.drawn % this.ranList.length : this.drawn;
  }

  /** Draws the values of one hit: from the server's list for a synchronised hit, so that it can be recomputed. */
  updateRandom(isSyn: boolean): void {
    const list = isSyn ? this.ranList : undefined;
    this.values.length = this.totalLen + NAMED_ROLLS;
    for (let place = 0; place < this.values.length; place++, this.drawn++) {
      this.values[place] = list?.[this.drawn % list.length] ?? random.next() * PER_MILLE;
    }
  }

  /** Places count from 1. One that was not drawn gives a new local roll. */
  getRan(place: number): number {
    const value = this.values[place - 1];
    return value === undefined ? random.next() : value / PER_MILLE;
  }

  get ran_crit(): number {
    return this.getRan(this.totalLen + 1);
  }

  get ran_dodge(): number {
    return this.getRan(this.totalLen + 2);
  }

  get ran_ex(): number {
    return this.getRan(this.totalLen + 3);
  }

  get ran_lck(): number {
    return this.getRan(this.totalLen + 4);
  }

  get ran_lckup(): number {
    return this.getRan(this.totalLen + 5);
  }

  get ran_blo(): number {
    return this.getRan(this.totalLen + 6);
  }

  get ran_thorns(): number {
    return this.getRan(this.totalLen + 7);
  }

  get ran_soul(): number {
    return this.getRan(this.totalLen + 8);
  }

  get ran_godslay(): number {
    return this.getRan(this.totalLen + 9);
  }

  get ran_wargod(): number {
    return this.getRan(this.totalLen + 10);
  }

  get ran_vampire(): number {
    return this.getRan(this.totalLen + 11);
  }

  get ran_cudgel(): number {
    return this.getRan(this.totalLen + 12);
  }
}
