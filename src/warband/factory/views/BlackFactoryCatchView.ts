/*
 * Shows the player's own captivity at the top while it lasts, then the catches and rescues he has
 * left, and below them the people he can act on. Showing the page or tapping a button sends a
 * request through BlackFactoryMsgProxy, or opens a purchase or a popup. No handler here alters the
 * lists or the counts. BLACK_FACTORY_UPDATE leads to updateView, which reads everything afresh
 * from App.blf, so that object is the one source of what is on screen.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, FILL, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import {
  bodyText,
  caption,
  colors,
  footer,
  goldPanel,
  ONE_LINE,
  panel,
  plusButton,
  secondaryButton,
  smallDangerButton,
  smallPrimaryButton,
  smallQuietButton,
  spacing,
} from "@/widgets/theme";
import { BlackFactoryMsgProxy } from "../BlackFactoryMsgProxy";
import { buyCatchTimes, buyRescueTimes } from "../buyFights";
import { Side } from "../protocol";
import { factoryChecks } from "../redPoints";
import { canCatch, isMiner } from "../rules";
import { BlackFactoryHumanItem } from "./BlackFactoryHumanItem";

const catchSkin = skin("BlackFactoryCatchView", () => {
  const caughtTxt = bodyText();
  const freeTxt = countdown("btf_free_in");
  const jeerTxt = caption({ textColor: colors.warning });
  const helpBtn = smallPrimaryButton("btf_45");
  const defyBtn = smallDangerButton("btf_defy");
  const clearBtn = smallQuietButton("btf_ignore");
  const jeerGroup = row({ gap: spacing.sm }, jeerTxt.set({ flex: 1 }), clearBtn);
  // The jeers sit inside this panel, so hiding it for a free player hides them too, whatever the
  // visibility of their own row.
  const caughtGroup = goldPanel(
    { gap: spacing.xs },
    row({ gap: spacing.sm }, column({ flex: 1, align: "start", gap: 0 }, caughtTxt, freeTxt), helpBtn, defyBtn),
    jeerGroup,
  );
  const catchTxt = caption(ONE_LINE);
  const rescueTxt = caption(ONE_LINE);
  const [addCatchBtn, addRescueBtn] = [plusButton({ name: "addCatchBtn" }), plusButton({ name: "addRescueBtn" })];
  const people = list({ renderer: BlackFactoryHumanItem, gap: spacing.xs });
  // Hidden until updateView has compared the list for the first time, so that it does not flash up
  // before there is any data.
  const tipView = emptyListTip("btf_nobody", { visible: false });
  const lookBtn = secondaryButton("btf_look");
  const root = column(
    { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
    caughtGroup,
    panel(row({ justify: "center", gap: spacing.sm }, catchTxt, addCatchBtn, rescueTxt, addRescueBtn)),
    group({ flex: 1, alignSelf: "stretch" }, scroller(FILL, people), tipView),
    footer(lookBtn),
  );
  return {
    root,
    parts: {
      caughtGroup,
      caughtTxt,
      freeTxt,
      jeerGroup,
      jeerTxt,
      helpBtn,
      defyBtn,
      clearBtn,
      catchTxt,
      rescueTxt,
      addCatchBtn,
      addRescueBtn,
      people,
      tipView,
      lookBtn,
    },
  };
});

/** Whom the player can catch, and who of the band waits for rescue. */
export class BlackFactoryCatchView extends BaseUI<PartsOf<typeof catchSkin>> {
  constructor() {
    super("BlackFactoryCatchView", catchSkin);
  }

  pageShown(): void {
    // The reply is not awaited: the page goes on showing what App.blf already holds until
    // BLACK_FACTORY_UPDATE arrives.
    BlackFactoryMsgProxy.reqTeamInfo();
  }

  protected override initEvent(): void {
    const { lookBtn, addCatchBtn, addRescueBtn, helpBtn, defyBtn, clearBtn } = this.parts;
    this.onTap(lookBtn, BlackFactoryMsgProxy.sendRefreshSlaveList);
    this.onTap(addCatchBtn, buyCatchTimes);
    this.onTap(addRescueBtn, buyRescueTimes);
    this.onTap(helpBtn, () => void App.ui.showPopup("BlackFactoryRescuePop"));
    this.onTap(defyBtn, this.defy);
    this.onTap(clearBtn, BlackFactoryMsgProxy.reqClearBubble);
    this.refreshOn([GEvent.BLACK_FACTORY_UPDATE], this.updateView);
  }

  protected override initData(): void {
    // The first fill. Without it the texts and the list would stay blank until the next event.
    this.updateView();
  }

  private updateView(): void {
    const { catchTxt, rescueTxt, people, tipView, lookBtn } = this.parts;
    const { blf } = App;
    const { team, rl } = blf.originInfo;
    // The player's own record is left out even when he is a miner, since the panel above tells of
    // that. In a band of the player, one captive mate and one free mate, only the captive mate
    // remains.
    const captives = team.filter((human) => human.teamIdentity !== Side.Self && isMiner(human));
    catchTxt.text = Language.getString("btf_catches", blf.getCatchTimes(), blf.mostCatches);
    rescueTxt.text = Language.getString("btf_rescues", blf.getRescueTimes(), blf.mostRescues);
    // Captives come first. The spread makes a new array, so neither list held by App.blf is
    // changed.
    people.items = [...captives, ...rl];
    tipView.visible = people.items.length === 0;
    // The dot urges a new look only when a catch is possible but nobody listed can be caught. With
    // a try left, a place free and only captives on the list it lights up; one stranger who is no
    // miner puts it out, because that row's catch button carries the dot instead.
    showRedPoint(lookBtn, factoryChecks.checkBlfCatchRed() && !people.items.some(canCatch));
    this.showCaptivity();
  }

  /** Whoever has just failed needs a rest. */
  private defy(): void {
    const { self, originInfo } = App.blf;
    // In seconds. With st at 1000 and the clock at 940 the tip tells of 60 more; from 1000 on the
    // difference is no longer positive, and the defiance is sent.
    const rest = originInfo.st - App.clock.serverSecond;
    if (rest > 0) showTip("btf_defied", DateUtil.formatDateBySec5_3(rest));
    else BlackFactoryMsgProxy.sendDefiance(self?.master?.uid ?? 0);
  }

  /** What the player himself suffers. */
  private showCaptivity(): void {
    const { caughtGroup, caughtTxt, freeTxt, jeerTxt, jeerGroup } = this.parts;
    const { self, isCaught, originInfo } = App.blf;
    // An object with no entries gives an empty array, which hides the row of jeers together with
    // its ignore button.
    const jeers = Object.values(originInfo.ridicule);
    caughtGroup.visible = isCaught;
    caughtTxt.text = Language.getString("btf_caught_by", self?.master?.name ?? "");
    // A free player gets no end second, so a grasp_time left in his record is not counted down.
    freeTxt.endSecond = isCaught ? self?.grasp_time : undefined;
    jeerTxt.text = Language.getString("btf_jeers", jeers.map(({ name }) => name).join("、"));
    jeerGroup.visible = jeers.length > 0;
  }
}
