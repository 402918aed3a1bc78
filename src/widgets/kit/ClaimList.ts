import { type List, list, Scroller } from "@/engine";
import { builder } from "../builder";
import { listFor } from "../rows/listFor";
import { spacing } from "../theme";
import { type ClaimEntry, ClaimRow } from "./ClaimRow";
import { sortByClaimState } from "./claimState";

const inOrder = (entries: readonly ClaimEntry[]) => sortByClaimState(entries, ({ state }) => state);

/** Claim rows, the claimable first and the claimed last. It scrolls within the room that its column has left. */
export class ClaimList extends Scroller<List<ClaimEntry, ClaimRow>> {
  constructor() {
    super(list({ renderer: ClaimRow, gap: spacing.sm }));
    this.flex = 1;
    this.alignSelf = "stretch";
    this.scrollPolicyH = "off";
  }

  /** Set them again after every change; the scroll position stays. */
  set entries(entries: readonly ClaimEntry[]) {
    this.viewport.items = inOrder(entries);
  }

  /** Sets those of a choice made beside the list, such as a day: another choice starts at the top. */
  show(choice: unknown, entries: readonly ClaimEntry[]): void {
    listFor(this.viewport, choice, inOrder(entries));
  }
}

export const claimList = builder(ClaimList);
