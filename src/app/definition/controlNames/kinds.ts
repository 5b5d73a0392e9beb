/**
 * How the files of names write a control down: its id, and the tag that steps are told with it.
 * Those files import nothing else, so pages and steps can point at each other through them.
 */

const tagged = (tag: string) => (id: string) => ({ id, tag });

export const box = tagged('View');
export const words = tagged('text');
export const picture = tagged('image');
export const field = tagged('ionitem');
export const picker = tagged('Picker');
export const checkbox = tagged('checkbox');
export const button = tagged('button');
export const map = tagged('map');
