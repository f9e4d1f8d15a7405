package jp.velmora.pravutils;

import com.sun.net.httpserver.HttpExchange;
import com.sun.net.httpserver.HttpServer;
import java.io.IOException;
import java.nio.charset.StandardCharsets;
import java.security.SecureRandom;
import java.time.Instant;
import java.util.HexFormat;
import java.util.Map;
import java.util.concurrent.ConcurrentHashMap;
import java.util.regex.Matcher;
import java.util.regex.Pattern;

/**
 * Serves the uploaded saves on the loopback address. Each URL is random, allows one method for one backup id,
 * and expires after some real seconds (setting "addressSeconds"). With the setting "transfer" set to "cut",
 * every upload and download breaks off.
 */
final class BackupStore {
    private record Grant(String method, String id, Instant end) {
        boolean hasExpired() {
            return !Instant.now().isBefore(end);
        }
    }

    private static final String PATH = "/backups/";
    private static final int LARGEST_PAYLOAD = 8 << 20;
    private static final Pattern UPLOADER = Pattern.compile("\"DeviceIdForBackup\":\"([0-9a-f]*)\"");
    private static final Cloud payloads = new Cloud("backups");
    private static final Map<String, Grant> grants = new ConcurrentHashMap<>();
    private static volatile String host;

    private BackupStore() {}

    static void serveOn(HttpServer server) {
        host = "http://127.0.0.1:" + server.getAddress().getPort();
        server.createContext(PATH, BackupStore::answer);
    }

    static String addressFor(String method, String id) throws IOException {
        if (!Cloud.isKey(id)) throw new IOException("invalid backup id");
        grants.values().removeIf(Grant::hasExpired);
        byte[] secret = new byte[24];
        new SecureRandom().nextBytes(secret);
        String path = PATH + HexFormat.of().formatHex(secret);
        long seconds = Long.parseLong(Phone.setting("addressSeconds", "900"));
        grants.put(path, new Grant(method, id, Instant.now().plusSeconds(seconds)));
        return host + path;
    }

    /** An exception closes the connection before the response is complete. */
    private static void answer(HttpExchange exchange) throws IOException {
        try (exchange) {
            Cloud.connect();
            Grant grant = grants.get(exchange.getRequestURI().getPath());
            if (grant == null || grant.hasExpired() || !grant.method().equals(exchange.getRequestMethod())) {
                exchange.sendResponseHeaders(403, -1);
            } else if (grant.method().equals("PUT")) {
                receive(exchange, grant.id());
            } else {
                send(exchange, grant.id());
            }
        }
    }

    /** Replaces the old backup only after the new one has arrived completely. */
    private static void receive(HttpExchange exchange, String id) throws IOException {
        if (isCut()) throw new IOException("the connection broke");
        byte[] payload = exchange.getRequestBody().readNBytes(LARGEST_PAYLOAD + 1);
        String announced = exchange.getRequestHeaders().getFirst("Content-Length");
        if (payload.length == 0 || payload.length > LARGEST_PAYLOAD
                || !Integer.toString(payload.length).equals(announced)) {
            exchange.sendResponseHeaders(400, -1);
            return;
        }
        Matcher uploader = UPLOADER.matcher(new String(payload, StandardCharsets.ISO_8859_1));
        String device = uploader.find() ? uploader.group(1) : "";
        exchange.sendResponseHeaders(AwsManager.storeSave(device, payloads, id, payload) ? 200 : 403, -1);
    }

    private static void send(HttpExchange exchange, String id) throws IOException {
        byte[] payload = payloads.read(id);
        if (payload == null) {
            exchange.sendResponseHeaders(404, -1);
            return;
        }
        exchange.sendResponseHeaders(200, payload.length);
        exchange.getResponseBody().write(payload, 0, isCut() ? payload.length / 2 : payload.length);
        if (isCut()) throw new IOException("the connection broke");
    }

    private static boolean isCut() {
        return Phone.setting("transfer", "whole").equals("cut");
    }
}
