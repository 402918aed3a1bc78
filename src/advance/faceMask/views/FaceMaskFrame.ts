/*
 * Ties the shared card frame to `App.facemask` and supplies a function that builds the masks' own
 * grade page.
 */
import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";
import { FaceMaskAdvanceView } from "./FaceMaskAdvanceView";

export class FaceMaskFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.facemask, { grade: () => new FaceMaskAdvanceView() });
  }
}
