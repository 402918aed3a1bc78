import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { sequence } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { ItemRenderer, list, type PartsOf, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import { bodyText, caption, rowPlate, spacing } from "@/widgets/theme";
import { WORLD_RANK_LENGTH } from "../protocol";
import { WorldMsgProxy } from "../WorldMsgProxy";

const RANK = { width: 56, textAlign: "center" } as const;
const NAME = { flex: 1, textAlign: "center" } as const;
const FIGURE = { width: 90, textAlign: "center" } as const;

const worldRankItemSkin = skin("WorldRankPopItem", () => {
  const rankView = new NumberView();
  const texts = { nameTxt: bodyText(NAME), capTxt: bodyText(FIGURE), scoreTxt: bodyText(FIGURE) };
  const rank = row({ width: RANK.width, justify: "center" }, rankView);
  return {
    root: rowPlate({ gap: 0, padding: spacing.md }, rank, ...Object.values(texts)),
    parts: { rankView, ...texts },
  };
});

/** Its data is a rank. */
class WorldRankPopItem extends ItemRenderer<number, PartsOf<typeof worldRankItemSkin>> {
  constructor() {
    super(worldRankItemSkin);
  }

  protected override dataChanged(rank: number): void {
    const { rankView, nameTxt, capTxt, scoreTxt } = this.parts;
    const entry = App.world.getRankDataByLv(rank);
    App.bitmapNum.getView(NumberFont.Rank, rank, 0, rankView);
    nameTxt.text = entry?.name ?? Language.getString("rank10");
    capTxt.text = entry ? StringUtil.formatNumber_4(entry.cap) : "";
    scoreTxt.text = entry ? StringUtil.formatNumber_4(entry.score) : "";
  }
}

const worldRankPopSkin = skin("WorldRankPopUI", () => {
  const rankList = list({ renderer: WorldRankPopItem, gap: spacing.xs });
  const head = row(
    { padding: spacing.md },
    caption("38", RANK),
    caption("rank206", NAME),
    caption("11", FIGURE),
    caption("world_road", FIGURE),
  );
  const frameGroup = popGroup("challengRank_2", { height: 680, gap: 0 }, head, scroller(rankList));
  return { root: frameGroup, parts: { frameGroup, rankList } };
});

/** Who has come furthest on the road. */
export class WorldRankPopUI extends BasePopFrame<PartsOf<typeof worldRankPopSkin>> {
  constructor() {
    super("WorldRankPopUI", worldRankPopSkin);
  }

  protected override initData(): void {
    this.addGevent(GEvent.RANK_UPDATE_DATA, () => {
      this.parts.rankList.items = sequence(WORLD_RANK_LENGTH, 1);
    });
    WorldMsgProxy.sendRank();
  }
}
