/*
 * Draws the fixed parts of the main screen, its header, footer, shade and small badges, and
 * supplies the texts and empty button tables that go with them. Small helpers build the shapes
 * from theme colours, and the exported module puts them together as frames of one sheet. The
 * tables for the top, left and chat bars have no rows here; other modules list their buttons under
 * the same table names.
 */
import { ACTIVITY_MC } from "@/mainui/mainArt";
import { colors } from "@/widgets/theme/tokens";
import { alpha } from "../art/color";
import { borderSweep } from "../art/effects/borderSweep";
import { horizontal, metal, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { picture } from "../art/picture";
import { circle, path, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";

/** An ink-blue band with a gold rule along one edge. It is stretched to the screen's width. */
function band(height: number, ruleY: number) {
  // The rule is 2 high and starts at `ruleY`. In the header, 84 high with its rule at 82, it fills
  // the last two units; in the footer it covers 15 to 17, leaving a strip of band above it.
  return picture(64, height, () => [
    rect(0, 0, 64, height, { fill: vertical(colors.pageTop, colors.bar) }),
    rect(0, ruleY, 64, 2, { fill: horizontal(colors.goldDark, colors.textGold, colors.goldDark) }),
  ]);
}

/**
 * One number serves as both x and y, so the picture has to be square. Half the 1.5 stroke lies
 * outside the radius: with centre 11 and radius 10 the disc reaches 10.75 from the middle, which
 * just fits a picture of 22.
 */
const disc = (centre: number, radius: number) =>
  circle(centre, centre, radius, { fill: colors.pageBottom, stroke: metal("gold"), "stroke-width": 1.5 });

const ink = (opacity: number) => alpha(colors.bar, opacity);
/**
 * The shade thins downwards in uneven steps, from 0.72 at the top to 0.5 halfway and 0.13 at four
 * fifths, and ends fully clear so that no lower edge shows.
 */
const dusk = vertical(ink(0.72), [0.5, ink(0.5)], [0.8, ink(0.13)], ink(0));

const chevron = { fill: "none", stroke: colors.textGold, "stroke-width": 3, "stroke-linecap": "round" };

/**
 * The sweep's radius of 38 is half its side of 76, which rounds the square into a full circle.
 */
export default defineContent({
  texts: {
    main_level: "Lv.{}",
    main_level_reborn: "{}转{}重 Lv.{}",
    main_level_peak: "巅峰{} Lv.{}",
    main_power: "战力 {}",
    main_chapter: "第{}关 · {}",
    main_loading: "功能加载中 {}%",
    main_motto: "云深不知处 仙途自此始",
    main_gm: "GM",
    chaosCamp_4: "{}%",
    public224: "战力提升{}，已超越{}位道友",
    card_copy_activates: '<font color="{}">{}</font> 可激活',
    card_copy_raises: '<font color="{}">{}</font> 可升星',
  },
  config: { WHITE_BAR_CONDITION: 1 },
  staticData: {
    TOPTOOL_BAR_CONF: {},
    LEFTTOOL_BAR_CONFIG: {},
    CHATTOOL_BAR_CONF: {},
    ICON_ACTIVE_OPEN: {},
  },
  sheets: {
    main: {
      group: "main",
      frames: {
        main_header: band(84, 82),
        main_shade: picture(8, 64, () => rect(0, 0, 8, 64, { fill: dusk })),
        main_footer: band(125, 15),
        main_fold: picture(36, 36, () => [disc(18, 14), path("M12 21l6-7 6 7", chevron)]),
        main_gear: picture(22, 22, () => [disc(11, 10), emblem("cog", 11, 11, 15)]),
        main_tag: picture(58, 16, () => rect(0, 0, 58, 16, { rx: 8, fill: colors.well, opacity: 0.85 })),
      },
    },
  },
  strips: { [ACTIVITY_MC]: borderSweep("gold", { width: 76, height: 76, radius: 38 }) },
});
