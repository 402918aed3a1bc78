import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { msgTip } from "@/core/ui/msgTip";
import { addBarButton, type BarEntry, barEntries } from "@/mainui/addBarButton";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { type BarRecord, type OpenBar, rowsOf } from "@/mainui/barTables";
import { bindSlot, boundSlots, SLOTS } from "@/mainui/bindSlot";

type Sample = Partial<BarEntry> & { row?: Partial<BarRecord> };

const PICTURES = [...SLOTS.right, ...SLOTS.header, ...SLOTS.notices, ...SLOTS.main];

const refreshBars = () => DispatcherManager.dispatch(GEvent.VIP_INFO_UPDATE);

/** A button of no feature, in a borrowed picture. A tap only says that it came. */
function addSampleButton(bar: OpenBar, type: string, { row = {}, ...entry }: Sample = {}): void {
  const picture = PICTURES[barEntries[bar].keys().length % PICTURES.length];
  rowsOf(bar)[type] = row;
  addBarButton(bar, { type, icon: () => picture, click: () => msgTip(`opened ${type}`), ...entry });
  refreshBars();
}

function setSampleGroup(bar: "top" | "chat", group: string, types: string[]): void {
  StaticData[bar === "top" ? "TOPTOOL_BAR_BTN_GROUP" : "CHATTOOL_BAR_BTN_GROUP"].matchRelation[group] = types;
  refreshBars();
}

/** Binds every free slot, and adds buttons until each bar has as many as asked. */
function fillBars(counts: Record<OpenBar, number>): void {
  for (const slot of Object.values(SLOTS).flat()) {
    if (boundSlots([slot]).length === 0)
      bindSlot(slot, { click: () => msgTip(slot), dot: () => slot.length % 3 === 0 });
  }
  for (const bar of ["top", "left", "chat"] as const) {
    for (let index = barEntries[bar].keys().length; index < counts[bar]; index++) {
      const isTemp = Number(index >= counts[bar] / 2);
      const note = () => (index % 5 === 4 ? App.clock.serverSecond + 5000 : undefined);
      const look = { dot: () => index % 3 === 0, attention: index % 7 === 6, note };
      addSampleButton(bar, `${bar}${index}`, { ...look, row: { isTemp } });
    }
  }
  refreshBars();
}

declare module "../driver/page/scope" {
  interface Scope {
    TopToolsBar: typeof TopToolsBar;
    addSampleButton: typeof addSampleButton;
    setSampleGroup: typeof setSampleGroup;
    fillBars: typeof fillBars;
  }
}

export { addSampleButton, fillBars, setSampleGroup, TopToolsBar };
