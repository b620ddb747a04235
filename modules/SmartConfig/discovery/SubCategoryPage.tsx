/*
 * Lists the products that CategoryPage hands over as route params, and starts the road of the one
 * that is tapped. It doesn't touch the store: a missing or null list simply leaves the page empty.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import type { CatalogueProduct } from "../product";
import { colors, scale, strings } from "../resource";
import type { Stores } from "../stores";
import { ProductTile, Tiles } from "./ProductTile";
import { findMissing, offerSettings } from "./radio";
import { startRoad } from "./startRoad";

/** The products of one kind. */
export class SubCategoryPage extends BasePage<Stores, { products?: CatalogueProduct[] | null }> {
  protected override readonly pageTitle = strings.addDevice;
  protected override readonly pageColor = colors.white;

  /** The phone doesn't know a device yet, so the road begins with how to make one ready. */
  private async clickProduct(product: CatalogueProduct): Promise<void> {
    // Only the first thing lacking is dealt with, location before Bluetooth. After the question
    // the tap is spent, whatever the answer: the user taps again, and the phone is checked anew.
    const [missing] = await findMissing();
    if (missing) await offerSettings(missing);
    else startRoad(this.props.navigation, product);
  }

  override renderContent(): React.ReactNode {
    return (
      <PageScroll contentContainerStyle={styles.content}>
        <Tiles>
          {this.props.route.params.products?.map((product) => (
            <ProductTile
              key={product.globalProductId}
              picture={product.image}
              name={product.name}
              onPress={() => this.clickProduct(product)}
            />
          ))}
        </Tiles>
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({ content: { paddingTop: scale(16) } });
