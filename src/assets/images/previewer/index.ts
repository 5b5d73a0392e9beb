/** What the previewer's own screens show. No page of an app can name these. */
export const previewerImages: Record<'quorvexLogo' | 'blockApp' | 'backgroundlist' | 'emoji' | 'robot', number> = {
  quorvexLogo: require('./quorvexLogo.png'),
  blockApp: require('./block.png'),
  backgroundlist: require('./background.png'),
  emoji: require('./emoji.png'),
  robot: require('./robot.png'),
};
