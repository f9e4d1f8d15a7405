package jp.velmora.pravutils;

import com.sun.net.httpserver.HttpExchange;
import com.sun.net.httpserver.HttpServer;
import java.io.IOException;
import java.net.InetAddress;
import java.net.InetSocketAddress;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;

/**
 * Stands in for the game's hosts on the loopback address: the files that the operators change without a new
 * release, with the pictures that they name, and the time.
 */
final class FileServer {
    private final Path statics;
    private final Path pack;
    private final String address;

    private FileServer(Path statics, Path pack, int port) {
        this.statics = statics;
        this.pack = pack;
        this.address = "http://127.0.0.1:" + port;
    }

    /** Takes a free port and answers it. */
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
        boolean isPicture = path.startsWith("/images/");
        Path root = isPicture ? pack : statics;
        Path file = root.resolve(path.substring(1)).normalize();
        if (!file.startsWith(root) || !Files.isRegularFile(file)) return null;
        // Manifests name further files of this host.
        return isPicture ? Files.readAllBytes(file) : text(Files.readString(file).replace("{host}", address));
    }

    private static byte[] text(String text) {
        return text.getBytes(StandardCharsets.UTF_8);
    }
}
