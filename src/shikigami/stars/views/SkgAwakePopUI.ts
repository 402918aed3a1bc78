import { CpBeautyAwakePopUI } from "@/advance/shared/views/popups/CpBeautyAwakePopUI";

/** Awakens a companion. The card album, which does not know companions, opens it by its name. */
export class SkgAwakePopUI extends CpBeautyAwakePopUI {}
