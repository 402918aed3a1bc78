import type { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, escapeMarkup, type PartsOf, skin } from "@/engine";
import { caption, glassPanel, smallButton, spacing } from "@/widgets/theme";
import type { KillNews } from "../protocol";
import { RevengeList } from "../RevengeList";
import { FoeSlot } from "./FoeSlot";
import { KillRadio } from "./KillRadio";
import { MapLXWarFoeListPop } from "./MapLXWarFoeListPop";

export interface FoeChoice {
  titleKey: string;
  find(): RoleHandler | undefined;
}

const foesSkin = skin("BattleFoesView", () => {
  const [nameTxt, capTxt, guildTxt] = [caption(), caption(), caption()];
  const tipGroup = glassPanel({ padding: spacing.sm, visible: false }, nameTxt, capTxt, guildTxt);
  const slots = column({ gap: spacing.xs, align: "start" });
  const listBtn = smallButton("map4");
  return {
    root: column({ left: 6, bottom: 330, gap: spacing.xs, align: "start" }, tipGroup, slots, listBtn),
    parts: { nameTxt, capTxt, guildTxt, tipGroup, slots, listBtn },
  };
});

/** At the left edge of a battle: some foes worth going for, the list of all, and the news of who has felled whom. */
export class BattleFoesView extends BaseUI<PartsOf<typeof foesSkin>> {
  readonly revenge = new RevengeList();
  private readonly radio = new KillRadio();
  private readonly slots: FoeSlot[];
  /** Whose details show. */
  private told: FoeSlot | undefined;

  constructor(
    id: string,
    private readonly foes: () => readonly RoleHandler[],
    choices: readonly FoeChoice[],
  ) {
    super(id, foesSkin);
    this.slots = choices.map(({ titleKey, find }) => new FoeSlot(titleKey, find, (slot) => this.toggleTip(slot)));
    for (const slot of this.slots) this.parts.slots.addChild(slot);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  /** The latest of those who have felled the player, while he is there. */
  get avenged(): RoleHandler | undefined {
    return this.foes().find(({ data }) => data.id === this.revenge.latest);
  }

  override dispose(): void {
    this.radio.dispose();
    super.dispose();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.listBtn, () => App.ui.popup(null, MapLXWarFoeListPop, null, this.foes()));
    this.addGevent(GEvent.LXW_MAP_KILL, (news: KillNews) => {
      this.revenge.hear(news, App.playerVo.uid);
      this.radio.tell(news);
    });
    this.refreshOn([QVEvent.HEARTBEAT, GEvent.LXW_MAP_KILL, GEvent.MAP_ADD_ROLE, GEvent.MAP_REMOVE_ROLE], this.refresh);
  }

  private refresh(): void {
    for (const slot of this.slots) slot.update();
    this.updateTipData();
  }

  private toggleTip(slot: FoeSlot): void {
    this.told = this.told === slot ? undefined : slot;
    this.updateTipData();
  }

  private updateTipData(): void {
    const { tipGroup, nameTxt, capTxt, guildTxt } = this.parts;
    const record = this.told?.role?.data;
    tipGroup.visible = record !== undefined;
    if (!record) return;
    const none = Language.getString("public030");
    nameTxt.richText = Language.getString("public020", escapeMarkup(record.name || none));
    capTxt.richText = Language.getString("public018", StringUtil.formatNumber_4(record.cap));
    guildTxt.richText = Language.getString("public021", escapeMarkup(record.familyn || none));
  }
}
