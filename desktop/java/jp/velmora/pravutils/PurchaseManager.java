package jp.velmora.pravutils;

import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.LinkedHashSet;
import java.util.List;
import java.util.Locale;
import java.util.Map;
import java.util.Set;
import java.util.stream.Stream;

/**
 * Simulates the store, without real money. A purchase is a file in the folder "purchases" from its payment
 * until the game consumes it; unconsumed purchases are restored at each start.
 *
 * <p>With the setting "store" set to "failing", prices and purchases fail; with "twice", the callbacks of
 * purchases and restores are repeated after the delay "repeatedReport". The settings "getPriceCallback",
 * "purchaseCallback" and "restoreCallback" delay or drop those callbacks. "priceText" is the format of
 * prices, by default "￥%,d".
 */
final class PurchaseManager {
    private static final String PREFIX = "jp.velmora.dovrelin_item_";
    private static final Map<String, Integer> YEN = Map.of(
            PREFIX + "dia_20", 120,
            PREFIX + "dia_45", 250,
            PREFIX + "dia_95", 490,
            PREFIX + "dia_200", 980,
            PREFIX + "dia_420", 1900,
            PREFIX + "dia_900", 3800,
            PREFIX + "dia_2000", 7800,
            PREFIX + "beginner_pack", 600);
    private static final Set<String> wanted = new LinkedHashSet<>();
    private static String offeredByAd = "";

    private PurchaseManager() {}

    static void connect() throws IOException {
        try (Stream<Path> files = Files.list(Phone.folder("purchases"))) {
            files.map(file -> file.getFileName().toString())
                    .sorted()
                    .forEach(id -> report("restoreCallback", () -> restoreCallback(id)));
        }
    }

    static synchronized void addProductId(String id) {
        wanted.add(id);
    }

    static synchronized void getLocalePriceAll() {
        List.copyOf(wanted).forEach(PurchaseManager::getLocalePrice);
    }

    static void getLocalePrice(String id) {
        Phone.later("getPriceCallback", () -> {
            if (sells(id)) {
                getPriceCallback(id, priceText(id), YEN.get(id));
            } else {
                purchaseFailedCallback();
            }
        });
    }

    /** Called when an ad offers a product; the game then requests the purchase. */
    static synchronized void offerInAd(String id) {
        offeredByAd = id;
        AdmobInterstitial.requestPurchase(id);
    }

    static synchronized void requestPurchasing(String id) throws IOException {
        boolean isFromAd = id.equals(offeredByAd);
        offeredByAd = "";
        Runnable refuse = () -> report("purchaseCallback", () -> purchaseCallback(false));
        // As in a real store, a product can't be bought again before it is consumed.
        if (!sells(id) || Files.exists(receipt(id))) {
            refuse.run();
            return;
        }
        Runnable pay = () -> {
            try {
                Files.createFile(receipt(id));
            } catch (IOException fault) {
                refuse.run();
                return;
            }
            report("purchaseCallback", isFromAd ? () -> purchaseCallbackFromAdmob(id) : () -> purchaseCallback(true));
        };
        Phone.ask("ストア　" + priceText(id), "これはテスト用のストアです。\n本物のお金はかかりません。", "支払う", pay, refuse);
    }

    static boolean isUnpaid(String id) {
        try {
            return !YEN.containsKey(id) || !Files.exists(receipt(id));
        } catch (IOException fault) {
            return true; // if there is a payment after all, the next start restores it
        }
    }

    static void requestConsuming(String id) throws IOException {
        if (YEN.containsKey(id) && Files.deleteIfExists(receipt(id))) Phone.log("consumed", id);
    }

    static void trackInAppBilling(String id) {
        Phone.log("billing", id);
    }

    static void trackInAppBillingTapjoy(String id, float price) {
        Phone.log("billing for the offer wall", id, price);
    }

    private static boolean sells(String id) {
        return YEN.containsKey(id) && !Phone.setting("store", "working").equals("failing");
    }

    private static String priceText(String id) {
        return String.format(Locale.JAPAN, Phone.setting("priceText", "￥%,d"), YEN.get(id));
    }

    /** Only for ids of this store, which are safe file names. */
    private static Path receipt(String id) throws IOException {
        return Phone.folder("purchases").resolve(id);
    }

    private static void report(String name, Runnable report) {
        Phone.later(name, () -> {
            report.run();
            if (Phone.setting("store", "working").equals("twice")) Phone.later("repeatedReport", report);
        });
    }

    private static native void purchaseCallback(boolean isPaid);

    private static native void purchaseCallbackFromAdmob(String id);

    private static native void restoreCallback(String id);

    private static native void getPriceCallback(String id, String text, float price);

    private static native void purchaseFailedCallback();
}
