/*
 * Shows numbers drawn as pictures: the glyph fonts, the power displays, a star rating and the
 * countdowns. `fonts`, `powerViews` and `countdowns` each build one group with sample values, and
 * the page arranges them in sections. Only the first power view is interactive, as its button
 * rolls it upwards.
 */
import { App } from "@/core/App";
import { column } from "@/engine";
import { fightConnedView } from "@/widgets/numbers/FightConnedView";
import { fightUpView } from "@/widgets/numbers/FightUpView";
import { fightView } from "@/widgets/numbers/FightView";
import { fightView2 } from "@/widgets/numbers/FightView2";
import { FightViewRollingPlugin } from "@/widgets/numbers/FightViewRollingPlugin";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { PowerAlign } from "@/widgets/numbers/PowerView";
import { recommendCapView } from "@/widgets/numbers/RecommendCapView";
import { TimerLab } from "@/widgets/numbers/TimerLab";
import { TimerLabSkinsConst } from "@/widgets/numbers/TimerLab.skin";
import { page, smallButton } from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { section, spread } from "../samples";

function fonts() {
  // Bound because the method is called on its own here and would otherwise lose its `this`.
  const spell = App.bitmapNum.getView.bind(App.bitmapNum);
  return [
    spread(spell(NumberFont.Power, "a12.5万"), spell(NumberFont.Rank, 108), spell(NumberFont.Percent, "99.5%")),
    spread(
      spell(NumberFont.Level, "36j"),
      spell(NumberFont.Grade, 79),
      spell(NumberFont.Stars, 40),
      spell(NumberFont.Vip, 15, 1),
      spell(NumberFont.SuperVip, 12, -8),
    ),
  ];
}

function powerViews() {
  const [usual, small, gain, conned] = [fightView(), fightView2(), fightUpView(), fightConnedView()];
  const roller = new FightViewRollingPlugin();
  const rollBtn = smallButton({ name: "rollBtn", label: "增加" });
  // Both ends are read at the tap, so a roll starts from whatever value the view holds then; from
  // 86,420 it runs to 91,420.
  rollBtn.on("tap", () => roller.play(usual, usual.fightCap, usual.fightCap + 5000));
  usual.setAlign(PowerAlign.Centre);
  usual.update(86_420);
  small.update(12_480);
  gain.update(3600);
  conned.update(256_000_000);
  const recommended = recommendCapView({ cap: 1_280_000 });
  recommended.showCapBtn(true);
  return column({ align: "center" }, spread(usual, rollBtn), small, gain, conned, recommended);
}

/**
 * Makes one countdown for each skin in the table. They all end 754 seconds after the current
 * server time, which is 12 minutes and 34 seconds, so minutes and seconds both have two digits at
 * the start.
 */
function countdowns() {
  return Object.values(TimerLabSkinsConst).map((skin) =>
    new TimerLab(skin).set({ endTime: App.clock.serverSecond + 754 }),
  );
}

export default defineGalleryPage({
  title: "数字",
  needsGame: true,
  build: () =>
    page(
      { gap: 14 },
      section("图片字", ...fonts()),
      section("战力", powerViews()),
      section("星级与倒计时", spread(generalStarView({ maxStar: 5, gap: 4, currStar: 8 })), spread(...countdowns())),
    ),
});
