#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/arena/CookingArena.h"
#include "game/core/Foods.h"

namespace dov {

/// The rules of a series of chef exams, of which one can run at a time. A subclass says which exams there are
/// and where the running one is stored. It follows the save by itself, and what it hands out stays valid as
/// long as the game runs.
///
/// Nothing here ends an exam whose time is up: its scene does, when the player looks at it.
class ChefExams {
  public:
    using Stuff = Foods::Stuff;
    enum class Pass { refused, first, repeated };

    /// Those that the player's restaurant goals have opened, easiest first.
    std::vector<CookingArena*> getAllResources();
    /// Null when it is not open yet.
    CookingArena* getArena(int id);
    /// The first exam that is not passed, or the last one.
    int getNextRankId();
    /// The dishes that a stage asks for; none when there is no such stage.
    std::vector<Stuff> getStuffs(int stageId) const;
    static bool checkIsReady(const std::vector<Stuff>& stuffs);
    /// Prefers a stage that is not the previous one and whose dishes are not in stock already. 0 when the
    /// exam has none.
    int getStageIdRandomly(int arenaId);

    /// Draws the stage and sets the deadline; the exam is no longer new. False when it is not open or could
    /// not be stored.
    bool start(int arenaId);
    bool inChallenge() const { return load().arenaId != 0; }
    /// Null when none runs, and when the tables no longer have its exam or its stage.
    CookingArena* getCurrentArena();
    std::vector<Stuff> getCurrentStuffs() const { return getStuffs(load().stageId); }
    bool isReady() const { return checkIsReady(getCurrentStuffs()); }
    /// Seconds; below 1 the time is up.
    int64_t getLeftTime() const;
    /// For the developers' tools.
    bool changeLeftTime(int seconds);

    /// Takes the dishes, pays for a first pass and ends the exam, in one transaction. It does not look at the
    /// clock, because the dishes were handed in before the scene served them.
    Pass pass();
    /// Ends the exam without a result.
    bool finishChallenge();

  protected:
    struct Challenge {
        int arenaId = 0;  // 0: none runs
        int stageId = 0;  // outlasts its exam, so that the next draw can avoid it
        int64_t deadline = 0;
    };

    explicit ChefExams(std::string stages) : stageTable(std::move(stages)) {}
    ~ChefExams() = default;

    /// Open or not.
    virtual std::vector<CookingArena*> all() = 0;
    virtual Challenge load() const = 0;
    /// Runs inside a transaction.
    virtual void store(const Challenge& challenge) = 0;
    /// "start" or, after a first pass, "clear", once that is stored.
    virtual void report(const char* /*step*/, int /*arenaId*/) const {}

  private:
    void reduceCurrentStuffs() const;

    const std::string stageTable;
};

}  // namespace dov
