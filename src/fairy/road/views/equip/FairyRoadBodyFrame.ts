/*
 * Shows the body equipment as a frame with a single tab, whose page comes from a factory and whose
 * red dot is tied to EQUIP_EVENTS.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { EQUIP_EVENTS, roadChecks } from "../../redPoints";
import { FairyRoadBodyEquip } from "./FairyRoadBodyEquip";

export class FairyRoadBodyFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: roadChecks.checkFRBodyEquipRed, events: EQUIP_EVENTS };
    const tab = { key: 0, label: "road_equip", page: () => new FairyRoadBodyEquip(), redDot };
    super(id, [tab], { background: sceneryName("road_equip") });
  }
}
