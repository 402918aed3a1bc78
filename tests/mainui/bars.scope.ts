import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { LIT } from "@/core/redpoint/RedDot";
import { msgTip } from "@/core/ui/msgTip";
import type { Rectangle } from "@/engine";
import { addBarButton, type BarEntry, barEntries } from "@/mainui/addBarButton";
import { type BarRecord, type OpenBar, rowsOf } from "@/mainui/barTables";
import { bindSlot, boundSlots, SLOTS } from "@/mainui/bindSlot";
import { TopBulletinBar } from "@/mainui/notices/TopBulletinBar";
import { findAll } from "../driver/page/find";

type Sample = Partial<BarEntry> & { row?: Partial<BarRecord> };

const PICTURES = [...SLOTS.right, ...SLOTS.header, ...SLOTS.notices, ...SLOTS.main];

const FIXTURES = [
  "FoldToggle",
  "CurrencyPill",
  "ResourcesBar > chapterTxt",
  "ResourcesBar > fightView",
  "gradeNum",
  "gmImg",
  "TaskBar",
  "SkillToolView",
  "culPro",
];
/** Square pixels of overlap that rounding explains. */
const SLACK = 4;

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

/** Binds every free slot, and adds this many buttons to each bar. */
function fillBars(counts: Record<OpenBar, number>): void {
  for (const slot of Object.values(SLOTS).flat()) {
    if (boundSlots([slot]).length === 0)
      bindSlot(slot, { click: () => msgTip(slot), dot: slot.length % 3 === 0 ? LIT : undefined });
  }
  for (const bar of ["top", "left", "chat"] as const) {
    for (let index = 0; index < counts[bar]; index++) {
      const isTemp = Number(index >= counts[bar] / 2);
      const note = () => (index % 5 === 4 ? App.clock.serverSecond + 5000 : undefined);
      const look = { dot: index % 3 === 0 ? LIT : undefined, attention: index % 7 === 6, note };
      addSampleButton(bar, `${bar}${index}`, { ...look, row: { isTemp } });
    }
  }
  refreshBars();
}

/** The pairs of buttons and panels on the bar layer that overlap, and those that leave the screen. */
function barCollisions(): string[] {
  const things = [...findAll("BarButton"), ...FIXTURES.flatMap((name) => findAll(name))];
  const boxes = things.map((thing) => ({
    name: thing.parent?.name ? `${thing.parent.name}/${thing.name}` : thing.name,
    box: thing.getStageBounds(),
  }));
  const screen = App.layer.getStageBounds();
  return boxes.flatMap(({ name, box }, index) => [
    ...(shared(box, screen) < box.width * box.height - SLACK ? [`${name} leaves the screen`] : []),
    ...boxes.slice(index + 1).flatMap((other) => (shared(box, other.box) > SLACK ? `${name} × ${other.name}` : [])),
  ]);
}

function shared(a: Rectangle, b: Rectangle): number {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y);
  return Math.max(0, width) * Math.max(0, height);
}

declare module "../driver/page/scope" {
  interface Scope {
    addSampleButton: typeof addSampleButton;
    setSampleGroup: typeof setSampleGroup;
    LIT: typeof LIT;
    fillBars: typeof fillBars;
    barCollisions: typeof barCollisions;
    TopBulletinBar: typeof TopBulletinBar;
  }
}

export { addSampleButton, barCollisions, fillBars, LIT, setSampleGroup, TopBulletinBar };
