/*
 * Shows the signs as a scrolling list beneath the joint strength of their saints. The frame
 * remembers the strength it last showed; on each zodiac update it works out the new sum, announces
 * a rise and then stores the new figure. The rows refresh themselves, so the list is filled only
 * once.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { list, type PartsOf, row, scroller, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { centredPower } from "@/widgets/numbers/FightView";
import { hint, page, spacing } from "@/widgets/theme";
import { saintsPower, zodiacSigns } from "../rules";

import { ZODIAC_POWER_BAND } from "../zodiacArt";
import { ZodiacAddView } from "./ZodiacAddView";
import { ZodiacItem } from "./ZodiacItem";

const frameSkin = skin("ZodiacFrame", () => {
  const power = centredPower({ alignSelf: "center" });
  const signList = list({ renderer: ZodiacItem, gap: spacing.sm });
  const frameGroup = fullFrame(
    "zodiac_title",
    { background: sceneryName("zodiac") },
    page(
      { gap: spacing.sm },
      power,
      row({ justify: "center" }, hint("zodiac_hint", { textAlign: "center" })),
      scroller({ flex: 1 }, signList),
    ),
  );
  return { root: frameGroup, parts: { frameGroup, power, signList } };
});

/** The signs of the zodiac, whose saints stand guard over Athena. */
export class ZodiacFrame extends BaseFrame<PartsOf<typeof frameSkin>> {
  /**
   * The base from which the next gain is measured.
   */
  private shownPower = 0;

  constructor(id: string) {
    super(id, frameSkin);
  }

  protected override initData(): void {
    this.parts.power.fightBg(ZODIAC_POWER_BAND);
    this.parts.signList.items = zodiacSigns();
    this.shownPower = saintsPower(App.godsplane);
    this.parts.power.update(this.shownPower);
    // Comes after the first sum is stored; otherwise the first update would announce the whole
    // strength as a gain.
    this.refreshOn([GEvent.ZODIAC_UPDATE], this.showGain);
  }

  private showGain(): void {
    const power = saintsPower(App.godsplane);
    // Going from 1200 to 1500 announces a gain of 300 on top of 1200. An equal or lower sum is
    // stored and shown without an announcement.
    if (power > this.shownPower) new ZodiacAddView().show2(power - this.shownPower, this.shownPower);
    this.shownPower = power;
    this.parts.power.update(power);
  }
}
