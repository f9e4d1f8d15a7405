/*
 * Builds the address of an in-app page from the statics host, one fixed folder and a path that a
 * switch picks.
 */
#include "game/services/WebPages.h"

#include "game/core/Hosts.h"

namespace dov {

std::string getURL(WebPage page) {
    const auto path = [page] {
        switch (page) {
            case WebPage::Privacy:
                return "terms/privacy.html";
            case WebPage::Terms:
                return "terms/terms.html";
            case WebPage::License:
                return "license.html";
            case WebPage::Credit:
                return "credit/index.html";
            case WebPage::Help:
                return "help/index.html";
            // Commercial has no case of its own and lands here, as would a value outside the enum.
            default:
                return "terms/commercial.html";
        }
    };
    return hosts::statics + "/dovrelin/statics/html/" + path();
}

}  // namespace dov
