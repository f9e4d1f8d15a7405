package jp.velmora.pravutils;

import com.sun.net.httpserver.HttpExchange;
import com.sun.net.httpserver.HttpServer;
import java.io.IOException;
import java.io.UncheckedIOException;
import java.net.InetAddress;
import java.net.InetSocketAddress;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.regex.Matcher;
import java.util.regex.Pattern;

/**
 * Simulates the game's hosts on the loopback address. It serves the files that operators can change without a
 * new release, the pictures in them, and the time.
 *
 * <p>The setting "crossover" chooses the manifest of the crossover campaign, which the game loads at its
 * start: "off", "running" or "ended". With "missing" there is none.
 */
final class FileServer {
    /** A placeholder for one of the pack's licence texts, so that pages contain no outdated copies. */
    private static final Pattern LICENSE = Pattern.compile("\\{(licenses/[\\w-]+\\.txt)}");
    private static final String CROSSOVER = "/dovrelin/statics/collabo/manifest-jp";

    private final Path statics;
    private final Path pack;
    private final String address;

    private FileServer(Path statics, Path pack, int port) {
        this.statics = statics.normalize();
        this.pack = pack.normalize();
        this.address = "http://127.0.0.1:" + port;
    }

    /** Starts the server on a free port and returns that port. */
    static int start(Path statics, Path pack) throws IOException {
        InetSocketAddress anyPort = new InetSocketAddress(InetAddress.getByName("127.0.0.1"), 0);
        HttpServer server = HttpServer.create(anyPort, 0);
        int port = server.getAddress().getPort();
        server.createContext("/", new FileServer(statics, pack, port)::answer);
        BackupStore.serveOn(server);
        server.start();
        return port;
    }

    private void answer(HttpExchange exchange) throws IOException {
        try (exchange) {
            byte[] body = find(exchange.getRequestURI().getPath());
            exchange.sendResponseHeaders(body == null ? 404 : 200, body == null || body.length == 0 ? -1 : body.length);
            if (body != null) exchange.getResponseBody().write(body);
        }
    }

    private byte[] find(String path) throws IOException {
        if (path.equals("/timestamp")) return text(Long.toString(System.currentTimeMillis() / 1000));
        String campaign = Phone.setting("crossover", "off");
        if (path.equals(CROSSOVER + ".json") && !campaign.equals("off")) path = CROSSOVER + "-" + campaign + ".json";
        boolean isPicture = path.startsWith("/images/");
        Path root = isPicture ? pack : statics;
        Path file = root.resolve(path.substring(1)).normalize();
        if (!file.startsWith(root) || !Files.isRegularFile(file)) return null;
        if (path.endsWith(".png") || isPicture) return Files.readAllBytes(file);
        // {host} in a file stands for the address of this server.
        String content = Files.readString(file).replace("{host}", address);
        return text(LICENSE.matcher(content).replaceAll(name -> Matcher.quoteReplacement(paragraphs(name.group(1)))));
    }

    /** Converts a plain text of the pack to HTML. Debian's licence files mark an empty line with a dot. */
    private String paragraphs(String name) {
        try {
            String plain = Files.readString(pack.resolve(name));
            return "<p>" + plain.replace("&", "&amp;").replace("<", "&lt;").replaceAll("\\n *\\.? *\\n", "<p>");
        } catch (IOException fault) {
            throw new UncheckedIOException(fault);
        }
    }

    private static byte[] text(String text) {
        return text.getBytes(StandardCharsets.UTF_8);
    }
}
