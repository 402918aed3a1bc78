/*
 * Lists fairies as cards under a line that tells how many of them are gained. One view serves both
 * kinds: the subclass changes the flag, the card and the number of columns, and the base does the
 * rest. Each fairy event rebuilds all items from App.ff, so the view keeps no state of its own.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { type PartsOf, scroller, skin, tileList } from "@/engine";
import { hint, page, spacing } from "@/widgets/theme";
import { FAIRY_EVENTS } from "../../redPoints";
import { FindFairyCardItem, FindFairyCardItem2 } from "./FindFairyCardItem";

const listSkin = (id: string, renderer: new () => FindFairyCardItem, columns: number) =>
  skin(id, () => {
    const countLab = hint({ textAlign: "center" });
    const cardList = tileList({ renderer, columns, gap: spacing.md, justify: "center" });
    return {
      root: page({ gap: spacing.md }, countLab, scroller({ flex: 1 }, cardList)),
      parts: { countLab, cardList },
    };
  });

/** The ordinary fairies. */
export class FindFItemView extends BaseUI<PartsOf<ReturnType<typeof listSkin>>> {
  /**
   * A subclass's value is set only after super() returns, so the constructor must not read this.
   * It is first needed in updateView.
   */
  protected readonly harmony: boolean = false;

  constructor(id = "FindFItemView", renderer = FindFairyCardItem, columns = 2) {
    super(id, listSkin(id, renderer, columns));
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.FIND_FAIRY, ...FAIRY_EVENTS], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  protected updateView(): void {
    const { countLab, cardList } = this.parts;
    const fairies = App.ff.fairiesOf(this.harmony);
    cardList.items = fairies.map((fairy) => ({ fairy, star: App.ff.getStarGrade(fairy) }));
    const gained = this.harmony ? App.ff.getHarmongActNum() : App.ff.getActiveNum();
    // The line disappears once all are gained: 7 of 8 shows it, 8 of 8 does not.
    countLab.visible = gained < fairies.length;
    countLab.richText = this.progressText(gained, fairies.length);
  }

  protected progressText(gained: number, all: number): string {
    return Language.getString("ff_30", gained < all ? Color.sff2d2d : Color.s41ff28, gained, all);
  }
}

/** The harmony fairies, who can be found once the ordinary ones are gained. */
export class FindFItemView2 extends FindFItemView {
  protected override readonly harmony = true;

  constructor() {
    super("FindFItemView2", FindFairyCardItem2, 3);
  }

  /**
   * While the harmony fairies are closed the numbers give way to a notice, in the same label and
   * under the same visibility rule.
   */
  protected override progressText(gained: number, all: number): string {
    return App.ff.isHarmonyOpen ? super.progressText(gained, all) : Language.getString("ff_harmony_closed");
  }
}
