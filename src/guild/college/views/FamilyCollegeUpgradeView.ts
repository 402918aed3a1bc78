/*
 * Draws the levels of a discipline as a constellation of five stars joined by four lines. The
 * form, chosen through constellationOf, settles the skin and stays fixed for the life of a view;
 * show then only lights or dims what is there and can be called again at each change. Forms count
 * from 1 and start over after the fifth: advance 5 gives form 5, advance 6 form 1.
 */
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, image, type PartsOf, skin } from "@/engine";
import { lightPath, pathLine } from "@/widgets/kit/pathLine";
import type { Discipline } from "../../model/college";
import { collegeBall } from "../collegeArt";
import { LEVELS_PER_ADVANCE } from "../rules";

const STAR = 44;
/**
 * The anchor is half the height, so a line runs along the middle between its two stars; change
 * both together.
 */
const THIN = { height: 2, anchorOffsetY: 1, alpha: 0.8 } as const;

/** The constellations that follow one another with the advances, by the middles of their stars. */
const CONSTELLATIONS = [
  [
    [-150, 60],
    [-100, 130],
    [100, 130],
    [150, 60],
    [112, -10],
  ],
  [
    [-160, 140],
    [-110, 84],
    [-156, 30],
    [110, 40],
    [160, 110],
  ],
  [
    [-104, 140],
    [-164, 96],
    [104, 0],
    [164, 50],
    [112, 120],
  ],
  [
    [-110, 50],
    [-164, 120],
    [100, 140],
    [160, 80],
    [110, 20],
  ],
  [
    [-166, 50],
    [-104, 100],
    [-150, 156],
    [150, 156],
    [104, 80],
  ],
] as const;

/** From 1; it begins anew after the last. */
export const constellationOf = (advance: number): number => ((Math.max(1, advance) - 1) % CONSTELLATIONS.length) + 1;

/**
 * The form is part of the skin's name, which keeps the five layouts apart.
 */
const bodySkin = (form: number) =>
  skin(`FamilyCollegeUpgradeView${form}Skin`, () => {
    // Forms count from 1 and the array from 0; a form outside the array falls back to the first
    // constellation.
    const places = (CONSTELLATIONS[form - 1] ?? CONSTELLATIONS[0]).map(([x, y]) => ({ x, y }));
    // After slice(1), index points at the star before place in the full list, so each line runs
    // from one star to the next.
    const lines = places.slice(1).map((place, index) => pathLine(places[index] ?? place, place).set(THIN));
    // The places are middles, so half of STAR is taken off: a middle at x 100 puts the left edge
    // at 78.
    const stars = places.map(({ x, y }) =>
      image(collegeBall("star", form)).set({ x: x - STAR / 2, y: y - STAR / 2, width: STAR, height: STAR }),
    );
    // The root has no size, so the places count from the point where the view is put. Stars follow
    // the lines and cover their ends.
    return { root: group({ width: 0, height: 0 }, ...lines, ...stars), parts: { lines, stars } };
  });

/** A star for each level up to the next advance, lit once it is reached. */
export class FamilyCollegeUpgradeView extends BaseUI<PartsOf<ReturnType<typeof bodySkin>>> {
  constructor(readonly form: number) {
    super("FamilyCollegeUpgradeView", bodySkin(form));
  }

  show({ lv, advance }: Discipline): void {
    // Takes off the levels that belong to earlier advances; advances 0 and 1 take off nothing. If
    // an advance spanned 5 levels, level 12 at advance 3 would leave 12 - 10 = 2 lit stars.
    const reached = lv - LEVELS_PER_ADVANCE * Math.max(0, advance - 1);
    for (const [index, star] of this.parts.stars.entries()) {
      star.filters = index < reached ? [] : [UIFilter.getDarkFilter()];
    }
    // A line joins two stars, so one fewer is passed: 3 lit stars give 2.
    lightPath(this.parts.lines, reached - 1);
  }
}
