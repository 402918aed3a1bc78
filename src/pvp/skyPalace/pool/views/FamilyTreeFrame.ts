/*
 * Hosts the jade pool as the single tab of a frame, with a red dot that joins all the pool's
 * checks and a page that is built by a factory function.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { POOL_EVENTS, poolChecks } from "../redPoints";
import { LingXiaoYaoChiView } from "./LingXiaoYaoChiView";

/** The guild's tree, at whose foot the jade pool lies. */
export class FamilyTreeFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: poolChecks.lingxiaoYaoChiRedPoint, events: POOL_EVENTS };
    super(id, [{ key: 0, label: "family_tree", page: () => new LingXiaoYaoChiView(), redDot }], {
      background: sceneryName("jade_pool"),
    });
  }
}
