import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { CAMP_LINE, ClaimStatus, PackType } from "../packs/rules";

/** The pictures that name the camp types, from 1 up. */
const CAMP_PICTURES = ["dbc_exp", "dbc_gold", "dbc_batch", "dbc_desc", "smelt_desc", "dbc_europe", "dbc_maze"];

export const campPicture = (campType: number): string => `directbuycamp_json.${CAMP_PICTURES[campType - 1]}_png`;

/** What stands for a camp type in the row to choose from. */
export const campButton = (campType: number): string => `directbuycamp_json.dbc_btn_${campType}_png`;

const campPacks = () => IndulgenceGiftCate.instance.getTempByMasAndsontype(PackType.Camp, CAMP_LINE);

/** The place of a camp's pack among all, from 1. */
export const campTypeOf = (pack: GiftPackTemp): number => campPacks().indexOf(pack) + 1;

const isClaimable = ({ mastype, tid }: GiftPackTemp): boolean =>
  App.directBuy.getGoodPackageGetStatus(mastype, tid) === ClaimStatus.Claimable;

/** Those on sale, and those bought whose pet still waits. */
export const offeredCampPacks = (): GiftPackTemp[] =>
  campPacks().filter((pack) => isClaimable(pack) || isGPackCanShowByTemp(pack));
