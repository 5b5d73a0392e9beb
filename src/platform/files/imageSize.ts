interface Size {
  width: number;
  height: number;
}

/** The largest size within the box that keeps the proportions. A smaller image stays as it is. */
export function fitInto(image: Size, box: Size): Size {
  if (!(box.width >= 1 && box.height >= 1)) {
    throw new Error(`Can't make an image of ${box.width} x ${box.height} px`);
  }
  const scale = Math.min(1, box.width / image.width, box.height / image.height);
  return {
    width: Math.max(1, Math.round(image.width * scale)),
    height: Math.max(1, Math.round(image.height * scale)),
  };
}
