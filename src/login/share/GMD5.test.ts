/*
 * Compares the digest with Node's own MD5 for empty, multi-byte and block-boundary texts.
 */
import { createHash } from "node:crypto";
import { expect, it } from "vitest";
import { GMD5 } from "./GMD5";

it.each(["", "云岫", ...[55, 56, 64, 200].map((length) => "x".repeat(length))])("digests text %#", (text) => {
  expect(GMD5.hex(text)).toBe(createHash("md5").update(text).digest("hex"));
});
