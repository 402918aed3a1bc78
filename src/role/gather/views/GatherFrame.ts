/*
 * Shows the gather's tab alone in a frame of its own.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { gatherTab } from "../gatherTab";

export class GatherFrame extends TabFrame {
  constructor() {
    super("GatherFrame", [gatherTab]);
  }
}
