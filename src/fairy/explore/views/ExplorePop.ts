/*
 * Lets the player set out parties for the idle places and sends them in one request. The draft
 * lives in App.explore.fightDir, not in the popup: opening fills it, the buttons of a row change
 * it, and the start button sends it. After each change the whole list is drawn again, because the
 * places share the same free bodies. Closing drops the draft, sent or not.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { ExploreTaskTemp } from "@/core/config/rows";
import { GuideView } from "@/core/guide/GuideView";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { ensureGained } from "@/fairy/finding/frame/ensureGained";
import { Fairy } from "@/fairy/finding/protocol";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { caption, footer, gainText, heading, primaryButton, rowPlate, smallButton, spacing } from "@/widgets/theme";
import { ExploreMsgProxy } from "../ExploreMsgProxy";
import { gainOfParty } from "../rules";
import { BodyItem } from "./BodyItem";

/**
 * The height serves both the row skin and the sum for the list's height, so the two agree.
 */
const ROW = { height: 137, gap: 6 } as const;
const ROWS_IN_SIGHT = 4;

interface Choice {
  place: ExploreTaskTemp;
  /** Draws the whole plan again. */
  changed(): void;
}

const rowSkin = skin("ExplorePopItem", () => {
  const nameTxt = heading();
  const timeTxt = caption();
  const gainTxt = gainText();
  const partyList = list({ renderer: BodyItem, horizontal: true, gap: 4 });
  const addBtn = smallButton("explore_most");
  const clearBtn = smallButton("explore_none");
  return {
    root: rowPlate(
      { height: ROW.height },
      column(
        { flex: 1, gap: spacing.xs },
        row({ gap: spacing.md }, nameTxt, timeTxt, spacer(), gainTxt),
        row({ gap: spacing.sm, height: 66 }, partyList, spacer(), clearBtn, addBtn),
      ),
    ),
    parts: { nameTxt, timeTxt, gainTxt, partyList, addBtn, clearBtn },
  };
});

/** A place, and who is going there. */
class ExplorePopItem extends BaseItemRenderer<Choice, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    const { addBtn, clearBtn } = this.parts;
    this.onTap(addBtn, () => this.change((place) => App.explore.setFightList(place)));
    // Removes the key instead of leaving an empty party, because start takes a plan without keys
    // to mean that nobody goes.
    this.onTap(clearBtn, () => this.change((place) => delete App.explore.fightDir[place]));
  }

  protected override dataChanged({ place }: Choice): void {
    const { nameTxt, timeTxt, gainTxt, partyList, clearBtn, addBtn } = this.parts;
    const party = App.explore.fightDir[place.sonType] ?? [];
    nameTxt.text = place.name;
    timeTxt.text = DateUtil.formatDateBySec5_11(place.time);
    gainTxt.text = party.length > 0 ? Language.getString("explore_gain_short", gainOfParty(party)) : "";
    partyList.items = party;
    clearBtn.visible = party.length > 0;
    // Depends on the bodies still free, not on this place alone, so a choice in one row can switch
    // this button in all the others.
    addBtn.enabled = App.explore.getNoFightList().length > 0;
  }

  private change(plan: (place: number) => void): void {
    if (!this.data) return;
    // The draft is changed first, since the redraw that follows reads the parties from it.
    plan(this.data.place.sonType);
    this.data.changed();
  }
}

const popSkin = skin("ExplorePop", () => {
  const placeList = list({ renderer: ExplorePopItem, gap: ROW.gap });
  const listView = scroller(placeList);
  const emptyTip = emptyListTip();
  const startBtn = primaryButton("explore02");
  const frameGroup = popGroup("explore01", listView, emptyTip, footer(startBtn));
  return { root: frameGroup, parts: { frameGroup, placeList, listView, emptyTip, startBtn } };
});

/** Plans who goes where, and sends them all at once. */
export class ExplorePop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("ExplorePop", popSkin);
  }

  /** Shows the plan to whoever has gained the fairy of the bodies. */
  static open(): void {
    if (ensureGained(Fairy.TenBodies)) App.ui.popup(null, ExplorePop);
  }

  protected override initData(): void {
    const { listView, emptyTip, startBtn } = this.parts;
    // Read once and passed on to each redraw, so the rows keep their order and number while the
    // popup is open.
    const places = App.explore.getCanExploreList();
    const rows = Math.min(ROWS_IN_SIGHT, places.length);
    // Must come before showPlan, whose rows read their parties from the draft.
    App.explore.createExpolreDir();
    // Fits the rows and the gaps between them: 3 places give 137 * 3 + 6 * 2 = 423. From 4 places
    // on it stays at 566 and the rest is scrolled to, and with none it is 0.
    listView.height = ROW.height * rows + ROW.gap * Math.max(0, rows - 1);
    listView.visible = rows > 0;
    emptyTip.visible = rows === 0;
    emptyTip.tipMsg = Language.getString("explore_all_busy");
    startBtn.visible = rows > 0;
    this.onTap(startBtn, this.start);
    this.showPlan(places);
    this.own(() => {
      // Puts a new object in place instead of emptying the old one, so the plan already handed to
      // ExploreMsgProxy is not changed by closing.
      App.explore.fightDir = {};
      App.guide.execute(GuideView.Explore, 3);
    });
  }

  protected override openEffectComplete(): void {
    App.guide.execute(GuideView.Explore, 2, this.parts.startBtn);
  }

  private showPlan(places: readonly ExploreTaskTemp[]): void {
    // Makes new Choice objects each time, and each one's callback comes back here with the same
    // places.
    this.parts.placeList.items = places.map((place) => ({ place, changed: () => this.showPlan(places) }));
  }

  private start(): void {
    // A further tap while the popup is closing would otherwise send the plan again.
    if (this.isCloseing) return;
    const plan = App.explore.fightDir;
    // An empty plan sends no request and shows no tip. The popup just closes.
    if (Object.keys(plan).length > 0) {
      ExploreMsgProxy.start(plan);
      showTip("explore04");
    }
    this.__closeBtnHandler();
  }
}
