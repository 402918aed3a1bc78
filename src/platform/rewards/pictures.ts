/*
 * Turns a name or number into the path of a picture.
 */
import { iconPath } from "@/core/resources/iconPath";

export const getHostBanner = iconPath("host_banner");
export const getQrCodeIcon = iconPath("qr_code");
export const getTmsFocusQrIcon = iconPath("qr_code_tamsin");
