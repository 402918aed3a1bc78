import { Registry } from "../features/Registry";
import { Slot } from "../features/Slot";
import type { ScreenId } from "../ui/screens/screenTypes";

/** The condition type of the tasks whose link needs to know the task, and is given it. */
export const TASK_AWARE_CONDITION = 248;

/** What a link needs of a task record. */
export interface LinkedTask {
  readonly tem?: { readonly jid?: number | string; readonly type?: number; readonly tar?: number };
}

export interface JumpOptions {
  /** A switch that must be open. The text "openTip" + its id, where there is one, replaces the switch's own tip. */
  openType?: number;
  /** If this screen is open, all screens are closed first. */
  page?: ScreenId;
  /** Whether there is such a place now: an event's edition may lack a page. As a source of goods it then goes unnamed. */
  isThere?(): boolean;
  /** For a place in an event: whether that is on. Until then the link says that it has not begun. */
  isOn?(): boolean;
  /** Whether some goods can be had there, where the tables tell it. As a source of others it goes unnamed. */
  gives?(tid: number): boolean;
  /** What goods that cannot be had there yet wait for, such as a chapter. */
  awaits?(tid: number): string | undefined;
  /** Whether the player could grow stronger there now: the place is open, and what it takes is in the bag. */
  canGrow?(): boolean;
}

export interface Jump extends JumpOptions {
  /** Opens the place. It is given whatever extra arguments the caller of the link has. */
  fun(...extra: unknown[]): void;
}

export const skipDict = new Registry<number, Jump>("go-to links");

/** The time-limited activities, to which every id above 10,000 leads. */
export const activityJumpSlot = new Slot<{
  /** Several entry groups may have an activity of one type. Without a group any of them will do. */
  isRunning(type: number, group?: number): boolean;
  open(group: number, type: number): void;
}>("go-to links to activities");

/** Says where a jump id leads: `addJump(21, () => SwitchHelps.openPinionFrame(1), { page: UIConst.PINION })`. */
export function addJump(id: number, fun: Jump["fun"], options: JumpOptions = {}): void {
  skipDict.register(id, { ...options, fun });
}
