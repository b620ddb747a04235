/*
 * Lays the catalogue out as titled sections of tiles: a section for a category, a tile for a kind
 * of product within it. The list is the one that the search page's store loads when that page
 * opens, so nothing is requested here at the start. LoadView stands between the store and the
 * sections and hands over the categories to draw. A tap passes the products of the tapped kind to
 * SubCategoryPage as route params.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { LoadView } from "../../base/widget/state/LoadView";
import type { CatalogueCategory } from "../cloud";
import { colors, dimens, scale, strings } from "../resource";
import type { Stores } from "../stores";
import { ProductTile, Tiles } from "./ProductTile";

/** The catalogue: kinds of products. */
export class CategoryView extends BasePage<Stores> {
  protected override readonly pageTitle = strings.addDevice;
  protected override readonly pageColor = colors.white;

  override renderContent(): React.ReactNode {
    const { categoryList } = this.props.bundleModal.SearchAndCategoryStore;
    return <LoadView of={categoryList}>{(categories) => this.renderCategories(categories)}</LoadView>;
  }

  /**
   * Sections are keyed by position, tiles by the name of their kind, so two kinds in one section
   * must not share a name. A category without a list of kinds still gets its header, with an empty
   * row below it.
   */
  private renderCategories(categories: CatalogueCategory[]) {
    return (
      <PageScroll>
        {categories.map(({ iCategoryName, iiCategories }, i) => (
          <View key={i} style={styles.category}>
            <View style={styles.header}>
              <View style={styles.line} />
              <Text accessibilityRole="header" style={styles.name}>
                {iCategoryName}
              </Text>
              <View style={styles.line} />
            </View>
            <Tiles>
              {iiCategories?.map(({ iiCategoryName, iiCategoryImage, products }) => (
                <ProductTile
                  key={iiCategoryName}
                  picture={iiCategoryImage}
                  name={iiCategoryName}
                  onPress={() => this.props.navigation.navigate("SubCategoryPage", { products })}
                />
              ))}
            </Tiles>
          </View>
        ))}
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  category: { marginTop: scale(16) },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "center", marginBottom: scale(8) },
  line: { width: scale(20), height: dimens.hairlineWidth, backgroundColor: colors.colorFontRemark },
  name: { marginHorizontal: scale(12), fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
