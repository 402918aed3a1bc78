import type { SignalName } from "@/core/events/DispatcherManager";
import type { GameEvents } from "@/core/events/GEvent";
import type { PushId, RequestId } from "@/core/net/messages";
import type { ScreenId } from "@/core/ui/screens/screenTypes";

/** Stars of pieces and grades of sets, under the system's keys. */
export type SetRecord = Record<string, number>;

type RaiseRequest = RequestId<[none: null, sonType: number]>;

/**
 * All that sets one system of collected sets apart from the others. Pieces gain stars for their own item; a set gains
 * a grade for nothing once all its pieces have stars enough. A set's row lists its pieces in `p5`.
 */
export interface SetSystem {
  /** Names its stored record. */
  name: string;
  switchId: number;
  /** The frame that shows it. */
  screen: ScreenId;
  /** The master types of its rows. */
  types: { piece: number; set: number };
  push: PushId<SetRecord>;
  event: Extract<SignalName, keyof GameEvents>;
  /** Takes a master type and a son type; or there is one for pieces and one for sets, without the type. */
  request: RequestId<[type: number, sonType: number]> | Record<"piece" | "set", RaiseRequest>;
  /** With `power`, the record also holds the power of each piece and set. They then need numbers apart. */
  key: { piece(sonType: number): string; set(sonType: number): string; power?(sonType: number): string };
  /** The items that the star after this one takes. */
  starCost(star: number): number;
  /** An attribute of a piece at a star. */
  pieceAttr(value: number, star: number): number;

  art: { set(icon: number | string): string };
  /** The text keys of a piece's pop-up, and of the pop-up of all attributes. */
  texts: { piece: string; attrTitle: string };
  /** Its pieces stand on both sides of the picture of the set. Otherwise they lie on a shelf beneath it. */
  flanked?: boolean;
}
