import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Slot } from "@/core/features/Slot";
import { Sex } from "@/core/utils/StringConst";
import { PlayerRecord } from "./PlayerRecord";

/** The world chapter in which a section lies. */
export const worldChapterSlot = new Slot<(sections: number) => number>("world chapter of a section");

/** The player's record with what follows from it (`App.playerVo`). Pushes update it in place. */
export class PlayerVO extends PlayerRecord {
  private storedSex = 0;
  private storedWing: string | undefined;
  private announced = false;

  get sex(): number {
    return this.storedSex || Sex.BOY;
  }

  set sex(value: number) {
    this.storedSex = value;
  }

  /** In the opening scene a player without wings borrows a pair. */
  get wing(): string | undefined {
    return this.storedWing || (this.newbie ? this.storedWing : StaticData.WING_DEFAULT);
  }

  set wing(value: string | undefined) {
    this.storedWing = value;
  }

  get sb(): string | undefined {
    return this.b;
  }

  /** The current world chapter. */
  get curr_sections(): number {
    return worldChapterSlot.get()?.(this.use_sections) ?? 1;
  }

  get isGM(): boolean {
    return this.urt === 1 || this.urt === 2;
  }

  /** Announces the record's first arrival; later calls do nothing. */
  init(): void {
    if (this.announced) return;
    this.announced = true;
    DispatcherManager.dispatch(GEvent.INIT_PLAYER_INFO);
  }
}
