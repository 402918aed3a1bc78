/*
 * Shows a button that opens a theme week, with a countdown or a "now" label under it. `update`
 * works out the whole state from the activity data and the switch. It runs once at the start,
 * again when the countdown completes, and on changes to activities or switches.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { openByName } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { Component, column, type PartsOf, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { hint, ONE_LINE, roundButton } from "@/widgets/theme";
import { THEMES, type ThemeWeek } from "../themeWeek/themes";

/**
 * The picture is bound here, so each entry gets a skin of its own while the type of the parts
 * stays the same.
 */
const entrySkin = (picture: string) =>
  skin("ThemeWeekEntry", () => {
    const openBtn = roundButton(picture, "theme_week");
    const timeLab = countdown(undefined, { ...ONE_LINE, size: 14 });
    const nowLab = hint("themeweek31", ONE_LINE);
    return { root: column({ width: 90 }, openBtn, timeLab, nowLab), parts: { openBtn, timeLab, nowLab } };
  });

/** The way to a theme week, with the time until it begins. Hidden while there is none. */
export class ThemeWeekEntry extends Component<PartsOf<ReturnType<typeof entrySkin>>> {
  constructor(
    private readonly week: ThemeWeek,
    picture: string,
  ) {
    super(entrySkin(picture));
    this.parts.openBtn.on("tap", () => openByName(THEMES[week].opener));
    this.parts.timeLab.on("complete", this.update, this);
    listenWhileAlive(this, [GEvent.FUNNY_TEMP_UPDATE, GEvent.SWITCH_CHANGE], () => this.update());
    this.update();
  }

  private update(): void {
    const { timeLab, nowLab } = this.parts;
    const next = App.funny.getThemeWeekNextTime(this.week);
    const isRunning = App.funny.getThemeWeekByType(this.week).length > 0;
    // The switch must be open, and a week must be coming or running.
    this.visible = isopen(THEMES[this.week].switchId, false) && (next !== undefined || isRunning);
    // A coming week goes before a running one: if both exist, the countdown shows and the "now"
    // label stays hidden.
    timeLab.set({ endSecond: next, visible: next !== undefined });
    nowLab.visible = next === undefined;
  }
}
