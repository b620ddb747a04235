/*
 * Shows what a scheme is and which products it takes. The room pills, name and download count stay
 * in place, while the product list scrolls below them. Both parts read the store inside an
 * observer, so they are drawn again when its observable values change. The store has already
 * divided the products into needed and other ones; each share is drawn under its own title.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import type { InvolveProduct } from "../../../base/cloud/api/lightBox";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { CardText } from "../../../base/widget/row/CardText";
import type { LightBoxDetailSource } from "./LightBoxDetailStore";
import { SpacePills } from "./parts";
import { strings } from "./strings";

/** A scheme's rooms and name, over the list of its products. */
export const SchemeFacts = observer(function SchemeFacts({ store }: { store: LightBoxDetailSource }) {
  // Read during render so that the observer tracks it. The value has to be an object whenever this
  // renders, since taking fields from null would throw. A missing downloadNum is shown as 0
  // downloads.
  const { spaces, name, downloadNum } = store.sceneDetail.value;
  return (
    <>
      <View style={styles.head}>
        <View style={styles.pills}>
          <SpacePills spaces={spaces} style={styles.pill} />
        </View>
        <Text accessibilityRole="header" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.remark}>{strings.downloads(downloadNum ?? 0)}</Text>
      </View>
      <ScrollView contentContainerStyle={styles.list}>
        <View style={styles.columns}>
          <Text style={styles.title}>{strings.products}</Text>
          <Text style={styles.remark}>{strings.details}</Text>
        </View>
        <Products title={strings.needed} products={store.isNeedDevices} />
        <Products title={strings.others} products={store.notNeedDevices} />
      </ScrollView>
    </>
  );
});

/**
 * Not an observer: it relies on SchemeFacts to read the store and pass new arrays down. The title
 * stays when the array is empty. A count of 0 is shown as "X0", because only null and undefined
 * leave the amount out; a product without a picture gets no icon.
 */
const Products = ({ title, products }: { title: string; products: InvolveProduct[] }) => (
  <View>
    <Text accessibilityRole="header" style={[styles.remark, styles.section]}>
      {title}
    </Text>
    {products.map(({ productImage, productName, count }, i) => (
      <CardText
        key={i}
        leftIcon={productImage ? { uri: productImage } : undefined}
        leftTitle={productName}
        leftTitleStyle={styles.product}
        title={count == null ? undefined : `X${count}`}
        hiddenRightRowIcon
        borderBottom
        viewStyle={styles.row}
      />
    ))}
  </View>
);

/**
 * The side margin of both head and list. It is set once on the list's content, which is why the
 * product rows below put their own horizontal padding at 0.
 */
const EDGE = scale(20);
/**
 * SpacePills puts the pill style after its own, so these values replace its padding, radius and
 * text size, while its colours stay. The radius of 11 is half the line height of 22 and gives
 * round ends: change the two together.
 */
const styles = StyleSheet.create({
  head: { gap: scale(6), paddingHorizontal: EDGE, paddingTop: EDGE, paddingBottom: scale(12) },
  pills: { flexDirection: "row", flexWrap: "wrap", gap: scale(6) },
  pill: {
    paddingHorizontal: scale(10),
    borderRadius: scale(11),
    fontSize: dimens.fontSize12,
    lineHeight: dimens.setSpText(22),
  },
  name: { fontSize: dimens.fontSize24, fontWeight: "bold", color: colors.colorFontMain },
  remark: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  list: { paddingHorizontal: EDGE, paddingVertical: scale(6) },
  columns: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  title: { fontSize: dimens.fontSize16, fontWeight: "bold", color: colors.colorFontMain },
  section: { marginTop: scale(14) },
  row: { width: "100%", paddingHorizontal: 0, borderRadius: 0 },
  product: { fontSize: dimens.fontSize14 },
});
