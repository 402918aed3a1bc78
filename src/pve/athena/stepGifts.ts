/*
 * Finds the packs for a goddess's favour and tells which of them can be taken now.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { ATHENA } from "../godsPlane/protocol";
import { STEP_GIFTS } from "./protocol";

/** The gifts for the grades of a goddess's favour, by rising grade. */
export const stepGifts = (goddess: number = ATHENA): readonly GiftPackTemp[] =>
  IndulgenceGiftCate.instance.getTempByMasAndsontype(STEP_GIFTS, goddess);

/**
 * A pack without value1 asks for grade 0, and one without p2 is measured against Athena's grade.
 */
export const isStepGiftDue = ({ mastype, tid, p2, value1 = 0 }: GiftPackTemp): boolean =>
  !App.directBuy.getGoodPackageStatus(mastype, tid) && App.godsplane.getAthenaGrade(Number(p2 ?? ATHENA)) >= value1;
