#include "game/app/ResourceManager.h"

#include <filesystem>

#include "engine/base/Format.h"
#include "engine/io/Files.h"
#include "game/core/Hosts.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

using Lines = std::vector<std::string>;

// Calculated with sha256sum
const std::map<std::string, std::string> digests{
    {"a", "ca978112ca1bbdcafac231b39a23dc4da786eff8147c4e72b9807785afee48bb"},
    {"b", "3e23e8160039594a33894f6564e1b1348bbd7a0088d42c4acb73eeaed59c009d"},
    {"abc", "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad"},
};

std::string manifest(const std::map<std::string, std::string>& contents) {
    std::string list;
    for (const auto& [name, bytes] : contents) {
        list += format(R"(%s"%s": {"size": %d, "sha256": "%s"})", list.empty() ? "" : ",", name,
                       static_cast<int>(bytes.size()), digests.at(bytes));
    }
    return R"({"remote": "/new/all.manifest", "assets": {)" + list + "}}";
}

struct Updater : GameTest {
    Updater() {
        files::write(local, manifest({{"packed.txt", "a"}}));
        http::answerWith([this](const HttpRequest& request) {
            const std::string name = request.url.substr((hosts::statics + "/new/").size());
            ++requests[name];
            return host.contains(name) ? HttpResponse{200, host[name]} : HttpResponse{404};
        });
        listeners.on(ResourceManager::EVENT_PROGRESS,
                     [this](float now) { heard.push_back(format("%.2f", now)); });
        listeners.on(ResourceManager::EVENT_FINISHED, [this] { heard.emplace_back("finished"); });
        listeners.on(ResourceManager::EVENT_ERRORED, [this] { heard.emplace_back("errored"); });
    }
    void offer(const std::map<std::string, std::string>& contents) {
        host = contents;
        host["all.manifest"] = manifest(contents);
    }
    Lines update() {
        requests.clear();
        EXPECT_TRUE(ResourceManager::getInstance()->updateAssets(local));
        frame(20);
        return std::exchange(heard, {});
    }

    const std::string local = folder() + "local.manifest";
    std::map<std::string, std::string> host;
    std::map<std::string, int> requests;
    Listeners listeners;
    Lines heard;
};

TEST_F(Updater, BringsWhatChangedAndThenIsCurrent) {
    offer({{"packed.txt", "a"}, {"one.txt", "a"}, {"sub/two.txt", "abc"}});
    EXPECT_EQ(update(), (Lines{"25.00", "100.00", "finished"}));
    EXPECT_EQ(requests["packed.txt"], 0);
    EXPECT_EQ(files::read("sub/two.txt"), "abc");

    EXPECT_EQ(update(), Lines{"finished"});
    EXPECT_EQ(requests.size(), 1u);

    offer({{"one.txt", "b"}, {"sub/two.txt", "abc"}});
    EXPECT_EQ(update(), (Lines{"100.00", "finished"}));
    EXPECT_EQ(files::read("one.txt"), "b");
}

TEST_F(Updater, OneBadDownloadKeepsAllOldFilesAfterFourRetries) {
    offer({{"one.txt", "a"}, {"two.txt", "a"}});
    update();
    for (const char* instead : {"abd", "ab"}) {
        offer({{"one.txt", "b"}, {"two.txt", "abc"}});
        host["two.txt"] = instead;
        EXPECT_EQ(update(), (Lines{"25.00", "errored"}));
        EXPECT_EQ(requests["one.txt"], 1);
        EXPECT_EQ(requests["two.txt"], 5);
        EXPECT_EQ(files::read("one.txt") + files::read("two.txt"), "aa");
    }
}

TEST_F(Updater, AFileThatCannotBeMovedInKeepsTheOthersOut) {
    offer({{"one.txt", "a"}, {"sub/two.txt", "a"}});
    update();
    offer({{"one.txt", "b"}, {"sub", "b"}});
    EXPECT_EQ(update().back(), "errored");
    EXPECT_EQ(files::read("one.txt") + files::read("sub/two.txt"), "aa");
}

TEST_F(Updater, AManifestThatIsMissingOrLeadsOutOfTheFolderIsAnError) {
    EXPECT_FALSE(ResourceManager::getInstance()->updateAssets("nowhere.manifest"));
    EXPECT_EQ(update(), Lines{"errored"});
    for (const char* name : {"../out.txt", "sub/../../out.txt", "/tmp/out.txt", "", "a?b", ".incoming/a"}) {
        offer({{"fine.txt", "a"}, {name, "b"}});
        EXPECT_EQ(update(), Lines{"errored"}) << name;
    }
    EXPECT_FALSE(std::filesystem::exists(ResourceManager::getAssetsPath()));
}

}  // namespace
}  // namespace dov
