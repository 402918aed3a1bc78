import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { LIT } from "@/core/redpoint/RedDot";
import { msgTip } from "@/core/ui/msgTip";
import { Container, type DisplayObject, type Rectangle } from "@/engine";
import { TurnUpToolsBar } from "@/guide/trial/views/TurnUpToolsBar";
import { addBarButton, type BarEntry, barEntries } from "@/mainui/addBarButton";
import { RightToolsBar } from "@/mainui/bars/RightToolsBar";
import { type BarRecord, type OpenBar, rowsOf } from "@/mainui/barTables";
import { bindSlot, boundSlots, SLOTS } from "@/mainui/bindSlot";
import { TopBulletinBar } from "@/mainui/notices/TopBulletinBar";
import { findAll } from "../driver/page/find";
import { lineage, pathOf, shownWithin } from "../driver/page/tree";
import { announceRevival } from "../pve/bossPanels.scope";

type Sample = Partial<BarEntry> & { row?: Partial<BarRecord> };

const PICTURES = [...SLOTS.right, ...SLOTS.header, ...SLOTS.notices, ...SLOTS.main];

/** What takes no taps, but must not be hidden or hide anything either. */
const FIXTURES = [
  "ResourcesBar > chapterTxt",
  "ResourcesBar > fightView",
  "gradeNum",
  "RightToolsBar > pvpGroup",
  "NewGoodsUIEffect > TextField",
  "SpecialBaseTip",
  "SkillToolItem",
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

/** Shows every notice, a trial, a side tip, the offer beside the right bar and lines of loot, over full bars. */
function bringAllOut(): void {
  fillBars({ top: 30, left: 17, chat: 3 });
  for (const notice of boundSlots(SLOTS.notices)) notice.check = () => true;
  refreshBars();
  announceRevival(1);
  TurnUpToolsBar.instance.infoGroup.visible = true;
  const { instance } = RightToolsBar;
  instance.pvpTips.push("还可云游挑战<font color='#ffd700'>8</font>次");
  instance.updatePvpGrp();
}

/** All that can be tapped on the main screen and its side tips, and the fixtures: what overlaps, or leaves the screen. */
function barCollisions(): string[] {
  const { barLayer, uiLayer } = App.layer;
  const tappable = [barLayer, uiLayer].flatMap(shownWithin).filter(takesTaps);
  const things = [...new Set([...tappable, ...FIXTURES.flatMap(findAll)])];
  const boxes = things.map((thing) => ({ thing, box: thing.getStageBounds() }));
  const screen = App.layer.getStageBounds();
  return boxes.flatMap(({ thing, box }, index) => [
    ...(shared(box, screen) < area(box) - SLACK ? [`${pathOf(thing)} leaves the screen`] : []),
    ...boxes
      .slice(index + 1)
      .filter((other) => shared(box, other.box) > SLACK && !belongTogether(thing, other.thing))
      .map((other) => `${pathOf(thing)} × ${pathOf(other.thing)}`),
  ]);
}

const takesTaps = (thing: DisplayObject) =>
  thing.hasListener("tap") && lineage(thing.parent).every((it) => !(it instanceof Container) || it.touchChildren);

/** A part and its whole, or a button on a panel of the same bar. */
function belongTogether(a: DisplayObject, b: DisplayObject): boolean {
  if (lineage(a).includes(b) || lineage(b).includes(a)) return true;
  const [boxA, boxB] = [a.getStageBounds(), b.getStageBounds()];
  const isWithin = shared(boxA, boxB) >= Math.min(area(boxA), area(boxB)) - SLACK;
  return isWithin && area(boxA) !== area(boxB) && a.parent === b.parent;
}

const area = ({ width, height }: Rectangle) => width * height;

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
    bringAllOut: typeof bringAllOut;
    barCollisions: typeof barCollisions;
    TopBulletinBar: typeof TopBulletinBar;
  }
}

export { addSampleButton, barCollisions, bringAllOut, fillBars, LIT, setSampleGroup, TopBulletinBar };
