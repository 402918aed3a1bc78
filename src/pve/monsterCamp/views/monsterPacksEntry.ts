import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { CENTER, type Group, group } from "@/engine";
import { ClaimStatus } from "@/shop/packs/rules";
import { EffectData } from "@/widgets/effects/EffectData";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { roundButton } from "@/widgets/theme";
import { MONSTER_PACKS } from "../protocol";
import { monsterPetsDot } from "../redPoints";

const CHARGE_SWITCH = 255;

function isOffered(): boolean {
  const isOnSale = MONSTER_PACKS.some((type) => {
    const pack = App.directBuy.getCampDBTemp(type);
    return pack && App.directBuy.getGoodPackageGetStatus(pack.mastype, pack.tid) !== ClaimStatus.Claimed;
  });
  return isOnSale && isopen(CHARGE_SWITCH, false) && App.platform.isOpenChange && App.vip.svipGrade >= 1;
}

/** The way to the packs that raise what hunted monsters bring, for as long as one is on offer. */
export function monsterPacksEntry(): Group {
  const glow = new LoopingEffect().set(CENTER);
  const petBtn = roundButton("monster_json.monster_packs_png", "monster_camp_packs", { name: "petBtn" });
  const entry = group({ left: 0, bottom: 40 }, glow, petBtn);
  const refresh = () => {
    entry.visible = isOffered();
    glow.key = entry.visible ? EffectData.TONGYONG : undefined;
  };
  petBtn.on("tap", () => SwitchHelps.openDBCamp(MONSTER_PACKS));
  bindRedPoint(petBtn, monsterPetsDot.check, monsterPetsDot.events);
  listenWhileAlive(entry, [GEvent.GOODPACKAGE_UPDATE, GEvent.VIP_INFO_UPDATE], refresh);
  refresh();
  return entry;
}
