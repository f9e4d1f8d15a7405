package jp.velmora.pravutils;

import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;

/** The phone's photo gallery: here the folder "pictures". */
final class ImageUtils {
    private ImageUtils() {}

    static void saveImage(String picture) throws IOException {
        Path copy = Files.copy(Path.of(picture), Phone.newFile("pictures", ".png"));
        Phone.tellWhere("写真を保存しました", copy, () -> {});
    }
}
