import { addJump } from "@/core/links/addJump";
import type { RedDot } from "@/core/redpoint/RedDot";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import type { Tab } from "@/widgets/kit/Tab";
import { SHIKIGAMI_TITLE } from "./shikigamiPictures";

interface ShikigamiTab extends Pick<Tab, "label" | "page"> {
  /** A `ShikigamiPage`. */
  key: number;
  switchId: number;
  /** The go-to link of its goods. */
  jump: number;
  redDot: RedDot;
}

/** Gives a function its page in the companions' frame, with the ways that lead there. */
export function addShikigamiPage({ jump, ...tab }: ShikigamiTab): void {
  const { key, switchId, redDot } = tab;
  const open = () => SwitchHelps.openShikigamiFrame(key);
  functionEntries.register(switchId, open);
  addJump(jump, open, { openType: switchId, page: UIConst.SHIKIGAMI, canGrow: redDot.check });
  addHubTab(UIConst.SHIKIGAMI, { ...tab, order: key, title: SHIKIGAMI_TITLE });
}
