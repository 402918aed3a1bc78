import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent, PERCENT } from "@/core/utils/shares";
import { column, Ease, group, type PartsOf, skin, Tween } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { builder } from "../builder";
import { EffectData } from "../effects/EffectData";
import { loopingEffect } from "../effects/LoopingEffect";
import { colors, ONE_LINE, progressBar, redDot, tick, valueText } from "../theme";
import { ClaimState, claimStateOf } from "./claimState";
import { TapGuard } from "./TapGuard";

/** A reward that waits at a point of a track. */
export interface TrackReward {
  /** The count that brings it. */
  need: number;
  /** The first of them is shown. */
  goods: readonly GoodsAmount[];
  isClaimed: boolean;
  /** Pale until it is reached. */
  waitsPale?: boolean;
  /** Lights chase round it. */
  isGreat?: boolean;
  claim(): void;
  /** What a tap shows while it cannot be claimed; by default the tip of its goods. */
  preview?(): void;
}

export interface Track {
  rewards: readonly TrackReward[];
  count: number;
  /** How far a count lies along the bar; by default its share of the last reward's. */
  percentOf?(count: number): number;
}

const WIDTH = 470;
const SIDE = 58;
const BAR = { height: 14, top: SIDE + 6 };
const ENTRANCE = { staggerMs: 100, ms: 250, fromY: 24 };
const FILL_MS = 250;
/** Yet to come, unlike what is grey as it has been taken. */
const PALE = 0.7;

const nodeSkin = skin("RewardTrackNode", () => {
  const item = goodsItem({ size: SIDE });
  const needLab = valueText(ONE_LINE);
  const redPoint = redDot();
  const gotImg = tick({ right: 2, bottom: 2, visible: false });
  item.addChild(gotImg);
  item.addChild(redPoint);
  const root = column({ width: SIDE, align: "center", gap: BAR.height + 10 }, item, needLab);
  return { root, parts: { item, needLab, redPoint, gotImg } };
});

class RewardTrackNode extends BaseUI<PartsOf<typeof nodeSkin>> {
  private readonly guard = new TapGuard();
  private reward: TrackReward | undefined;
  private state: ClaimState = ClaimState.Unreached;

  constructor() {
    super("RewardTrackNode", nodeSkin);
    this.parts.item.longTouchShowTips = true;
    this.onTap(this.parts.item, this.tapped);
  }

  show(reward: TrackReward, count: number): void {
    const { item, needLab, redPoint, gotImg } = this.parts;
    const [first] = reward.goods;
    this.reward = reward;
    this.state = claimStateOf(count >= reward.need, reward.isClaimed);
    item.data = first ? GoodsInfo.of(first) : null;
    item.shines = Boolean(reward.isGreat && !reward.isClaimed);
    item.gray = this.state === ClaimState.Claimed;
    item.alpha = reward.waitsPale && this.state === ClaimState.Unreached ? PALE : 1;
    needLab.text = String(reward.need);
    needLab.textColor = count >= reward.need ? colors.gain : colors.textSoft;
    redPoint.visible = this.state === ClaimState.Claimable;
    gotImg.visible = this.state === ClaimState.Claimed;
  }

  /** Without animations the rewards simply stand there. */
  enter(index: number): void {
    if (!App.gamesetting.tweenPlay) return;
    Tween.get(this.set({ alpha: 0, shiftY: ENTRANCE.fromY }))
      .wait(index * ENTRANCE.staggerMs)
      .to({ alpha: 1, shiftY: 0 }, ENTRANCE.ms, Ease.cubicOut);
  }

  private tapped(): void {
    const { reward } = this;
    if (!reward) return;
    if (this.state !== ClaimState.Claimable) {
      if (reward.preview) reward.preview();
      else TipsManager.instance.show(this.parts.item.data);
    } else if (this.guard.accept()) reward.claim();
  }
}

const trackSkin = skin("RewardTrack", () => {
  const barGlint = loopingEffect({ right: 0, verticalCenter: 0 });
  const proBar = progressBar({
    tone: "gold",
    labelled: false,
    slideDuration: FILL_MS,
    head: barGlint,
    left: 0,
    right: SIDE / 2,
    top: BAR.top,
    height: BAR.height,
  });
  const nodes = group({ left: 0, top: 0, width: WIDTH });
  return {
    root: group({ width: WIDTH, height: BAR.top + BAR.height + 28 }, proBar, nodes),
    parts: { proBar, barGlint, nodes },
  };
});

/** A bar that a count fills, with a reward at each of its marks. A tap on one that is reached claims it. */
export class RewardTrack extends BaseUI<PartsOf<typeof trackSkin>> {
  private nodes: RewardTrackNode[] = [];

  constructor() {
    super("RewardTrack", trackSkin);
  }

  show({ rewards, count, percentOf = shareOfLast(rewards) }: Track): void {
    const filled = percentOf(count);
    this.parts.proBar.value = filled;
    this.parts.barGlint.key = filled > 0 && filled < PERCENT ? EffectData.guangdian : undefined;
    if (this.nodes.length !== rewards.length) this.build(rewards.length);
    for (const [index, reward] of rewards.entries()) {
      const x = ((WIDTH - SIDE / 2) * percentOf(reward.need)) / PERCENT - SIDE / 2;
      this.nodes[index]?.set({ x: Math.max(0, x) }).show(reward, count);
    }
  }

  private build(length: number): void {
    for (const node of this.nodes) node.dispose();
    this.nodes = Array.from({ length }, () => this.parts.nodes.addChild(new RewardTrackNode()));
    for (const [index, node] of this.nodes.entries()) node.enter(index);
  }
}

function shareOfLast(rewards: readonly TrackReward[]): (count: number) => number {
  const last = Math.max(1, ...rewards.map(({ need }) => need));
  return (count) => Math.min(PERCENT, inPercent(count, last));
}

export const rewardTrack = builder(RewardTrack);
