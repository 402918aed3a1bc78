/*
 * Adapts the shared card view to the pets: it groups them into tabs, orders them by the model's
 * `sort1`, and switches between activation and boxes. The base class calls for the tabs and the
 * updates through the overridden methods. One `SeaPetBox` is created with the view and given each
 * pet that `updateAwake` receives.
 */
import { btnSort } from "@/advance/shared/cardTabs";
import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { groupBy } from "@/core/utils/lists";
import { SeaPetBox } from "./SeaPetBox";

const FIRST_LISTED_TAB = 2;

/** The pets, and the selected one with its activation or, once owned, its boxes. */
export class MountSeaPetView extends BaseTrumpView {
  private readonly boxView = this.parts.growth.addChild(new SeaPetBox());

  constructor() {
    super(App.mspet, "MountSeaPetView");
  }

  protected override initToggleList(): Map<number, UpgradeTemp[]> {
    // `Number(undefined)` is NaN and fails the comparison, so a row without `p4` is dropped just
    // like one with 1, while one with 2 stays.
    const pets = App.mspet.getAllTemp().filter(({ p4 }) => Number(p4) >= FIRST_LISTED_TAB);
    const tabs = Object.entries(groupBy(pets, ({ p4 }) => Number(p4)));
    // Filtering after the grouping keeps a tab whose pets are all unlisted, with an empty list.
    // `Object.entries` turns the tab numbers into strings, hence `Number`.
    const listed = tabs.map(([tab, rows]) => [Number(tab), rows.filter((pet) => App.mspet.isListed(pet))] as const);
    return new Map(listed.sort(([a], [b]) => btnSort({ index: a }, { index: b })));
  }

  protected override datasSortHandler(a: UpgradeTemp, b: UpgradeTemp): number {
    return App.mspet.sort1(a, b);
  }

  protected override updateView(pet: UpgradeTemp): void {
    super.updateView(pet);
    this.parts.attrBtn.visible = true;
  }

  protected override updateAwake(pet: UpgradeTemp): void {
    super.updateAwake(pet);
    // The two conditions exclude each other: at grade 0 the button shows, above it the box takes
    // its place.
    this.parts.upStarBtn.visible = this.starGrade === 0;
    this.boxView.visible = this.starGrade > 0;
    this.boxView.show(pet);
  }
}
