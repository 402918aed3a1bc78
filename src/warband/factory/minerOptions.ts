import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { HOUR_SECONDS } from "@/core/time/units";
import { Alert } from "@/core/ui/Alert";
import { GMath } from "@/core/utils/GMath";
import { BlackFactoryMsgProxy } from "./BlackFactoryMsgProxy";
import { type HumanRecord, MinerOptionKind } from "./protocol";
import { type MinerTerms, minerTerms } from "./rules";

const SAYINGS = 4;
/** The assessment is judged by half a day. */
const ASSESSED_HOURS = 12;

interface MinerOption {
  kind: number;
  /** What its question says beside the price. */
  effects?(terms: MinerTerms): number[];
  /** The key of what the miner says to it. */
  bubble?: string;
  /** Whether it has been used on a miner, who bears it only once. */
  isUsed?(miner: HumanRecord): boolean;
}

/** What the player can do to a miner, in the order of the buttons. */
export const MINER_OPTIONS: readonly MinerOption[] = [
  {
    kind: MinerOptionKind.Overtime,
    effects: ({ addNum = 0, time = 0 }) => [addNum, Math.floor(time / HOUR_SECONDS)],
    bubble: "kugong_hudong_jiaban_",
    isUsed: ({ ot }) => Boolean(ot),
  },
  {
    kind: MinerOptionKind.Assessment,
    effects: ({ rate = 0 }) => [ASSESSED_HOURS * rate],
    bubble: "kugong_hudong_kaohe_",
    isUsed: ({ perf }) => Boolean(perf),
  },
  {
    kind: MinerOptionKind.Sale,
    effects: ({ addTime = 0 }) => [addTime / HOUR_SECONDS],
    bubble: "kugong_hudong_maishen_",
    isUsed: ({ saleSelf }) => Boolean(saleSelf),
  },
  { kind: MinerOptionKind.Dog, effects: ({ rewardCount = 0 }) => [rewardCount] },
  { kind: MinerOptionKind.Release },
];

export const sayingOf = ({ bubble }: MinerOption): string =>
  bubble ? Language.getString(bubble + GMath.randomInt(1, SAYINGS)) : "";

/** The question before an option is used: the price, and what it brings. */
export function questionOf({ kind, effects }: MinerOption): string {
  const terms = minerTerms(kind);
  const args = terms ? [terms.costCount, ...(effects?.(terms) ?? [])] : [];
  return Language.getString(`kugong_hudong_tips${kind}`, ...args);
}

/** Asks, charges and uses an option. */
export function useOption(option: MinerOption, miner: HumanRecord, done: () => void): void {
  const confirm = () => {
    const terms = minerTerms(option.kind);
    // He may have gone free while the question stood open.
    if (!App.blf.self?.miners.some(({ uid }) => uid === miner.uid)) {
      showTip("factory_miner_gone");
      return;
    }
    if (terms && App.goods.getCountByTId(terms.costId) < terms.costCount) {
      showTip("public017");
      return;
    }
    BlackFactoryMsgProxy.send996(option.kind, miner.uid);
    showTip(`btf_77_${option.kind}`);
    done();
  };
  Alert.show(questionOf(option), { confirm });
}
