import { pushArt } from "../pushArt";
import { PushPackFrame } from "./PushPackFrame";

/** The same offer before a festive picture. */
export class PushPackFrame3 extends PushPackFrame {
  constructor() {
    super("PushPackFrame3", { backdrop: pushArt("festive") });
  }
}
