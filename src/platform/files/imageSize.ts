interface Size {
  width: number;
  height: number;
}

/** The smallest size that fills the box, proportions kept: a long receipt stays readable. Nothing is enlarged. */
export function coverBox(image: Size, box: Size): Size {
  if (!(box.width >= 1 && box.height >= 1)) {
    throw new Error(`Can't make an image of ${box.width} x ${box.height} px`);
  }
  const scale = Math.min(1, Math.max(box.width / image.width, box.height / image.height));
  return {
    width: Math.round(image.width * scale),
    height: Math.round(image.height * scale),
  };
}
