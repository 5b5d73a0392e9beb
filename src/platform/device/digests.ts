/*
 * Hashes text as UTF-8 bytes and gives lowercase hex, or Base64 for an HMAC whose form isn't
 * 'hex'.
 */
import { hmac } from '@noble/hashes/hmac.js';
import { md5 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { Digests } from '../contracts';

export const digests = {
  md5: (text) => bytesToHex(md5(utf8ToBytes(text))),
  sha256: (text) => bytesToHex(sha256(utf8ToBytes(text))),
  hmacSha256: async (key, text, form) => {
    const bytes = hmac(sha256, utf8ToBytes(key), utf8ToBytes(text));
    // btoa wants one character per byte; the 32 bytes become 44 characters.
    return form === 'hex' ? bytesToHex(bytes) : btoa(String.fromCharCode(...bytes));
  },
} satisfies Digests;
