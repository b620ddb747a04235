export const colors = {
  colorTheme: "#FFAF3A",
  red: "#fe3824",
  orange: "#ffA522",
  yellow: "#ffc264",
  greyGreen: "#e4e0c3",
  green: "#31c37c",
  /** Main text, titles. */
  colorFontMain: "#171c26",
  /** Secondary text. */
  colorFontSubMain: "#6c7689",
  /** Remarks, disabled text, the switch when off. */
  colorFontRemark: "#A4AAB7",
  /** Separator lines. */
  colorBorder: "#e5e5e5",
  /** Faint separator lines. */
  colorWeakBorder: "#f7f7f7",
  /** Pages, and a disabled wide button. */
  colorBackground: "#F2F2F7",
  /** Cards, rows, white pages. */
  white: "#ffffff",
  /** Dims what lies behind a modal. */
  modalBackgroundColor: "rgba(0,0,0,0.7)",
  transparent: "transparent",
  changeGateway: {
    commonDarkGrayColor: "#333333",
    commonLightGrayColor: "#F6F8FA",
    commonMiddleGrayColor: "#686868",
    lineColor: "#F3F3F3",
    headerRightText: "#2EB095",
  },
  /** Orders and invoices. */
  order: {
    inputPlaceholder: "#C3C3C3",
    changeInvoiceTypeBg: "rgba(23, 28, 38, 0.05)",
    changeInvoiceTypeText: "rgba(23, 28, 38, 0.5)",
    submitDisableText: "rgba(23, 28, 38, 0.6)",
  },
  deviceReplace: {
    tabText: "rgba(23, 28, 38, 0.5)",
  },
};
