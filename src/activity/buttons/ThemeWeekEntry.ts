import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { openByName } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { Component, column, type PartsOf, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { hint, ONE_LINE, roundButton } from "@/widgets/theme";

/** The theme weeks, each for another part of the game, and the switches that open them. */
export const ThemeWeek = { Draws: 1, Refining: 2 } as const;
type ThemeWeek = (typeof ThemeWeek)[keyof typeof ThemeWeek];
const SWITCHES: Record<ThemeWeek, number> = { [ThemeWeek.Draws]: 385, [ThemeWeek.Refining]: 386 };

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
    this.parts.openBtn.on("tap", () => openByName("openThemeWeek", week));
    this.parts.timeLab.on("complete", this.update, this);
    listenWhileAlive(this, [GEvent.FUNNY_TEMP_UPDATE, GEvent.SWITCH_CHANGE], () => this.update());
    this.update();
  }

  private update(): void {
    const { timeLab, nowLab } = this.parts;
    const next = App.funny.getThemeWeekNextTime(this.week);
    const isRunning = App.funny.getThemeWeekByType(this.week).length > 0;
    this.visible = isopen(SWITCHES[this.week], false) && (next !== undefined || isRunning);
    timeLab.set({ endSecond: next, visible: next !== undefined });
    nowLab.visible = next === undefined;
  }
}
