/*
 * Decides where the inheritance shows red points, from a single part through its entry and its tab
 * up to the whole feature. Each broader check asks whether something inside it passes the narrower
 * one, so one part with an ok verdict lights the whole chain above it.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { ShikigamiSwitch } from "../model/protocol";
import { partsOf } from "./InheritState";

/**
 * Views here use the same list to refresh, so their red points and contents change together.
 */
export const INHERIT_EVENTS: readonly EventName[] = ["SKGM_INHERITED_INFO", "GOODS_UPDATE", "VIP_INFO_UPDATE"];

const checkSkgmCCPartRP = (part: number): boolean => App.skgmInherit.partVerdict(part).ok;

const checkSkgmCCEntryRP = (entry: UpgradeTemp): boolean =>
  partsOf(entry).some(({ sonType }) => checkSkgmCCPartRP(sonType));

const checkSkgmCCRpByStype = (tab: number): boolean => App.skgmInherit.getTempByStype(tab).some(checkSkgmCCEntryRP);

const checkSkgmCCRp = whileOpen(ShikigamiSwitch.Inheritance, () =>
  App.skgmInherit.getStypeList().some(checkSkgmCCRpByStype),
);

export const inheritChecks = { checkSkgmCCPartRP, checkSkgmCCEntryRP, checkSkgmCCRpByStype, checkSkgmCCRp };
