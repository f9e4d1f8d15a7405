#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/arena/CookingArena.h"
#include "game/core/Foods.h"

namespace dov {

/// A series of chef exams, of which one can run at a time. A subclass defines the exams and where the running
/// one is stored. Returned pointers are valid until the game restarts.
///
/// An exam whose time is up is ended by its scene, not by this class.
class ChefExams {
  public:
    using Stuff = Foods::Stuff;
    enum class Pass { refused, first, repeated };

    /// The exams that the player's restaurant goals have opened, in the table's order.
    std::vector<CookingArena*> getAllResources();
    /// Null if the exam is not open yet.
    CookingArena* getArena(int id);
    /// The id of the first open exam that is not passed, or else of the last open one.
    int getNextRankId();
    /// The dishes of a stage; empty if there is no such stage.
    std::vector<Stuff> getStuffs(int stageId) const;
    static bool checkIsReady(const std::vector<Stuff>& stuffs);
    /// Picks a random stage. Prefers one that is not the previous one and whose dishes are not in stock.
    /// Returns 0 if the exam has none.
    int getStageIdRandomly(int arenaId);

    /// Picks the stage, sets the deadline and marks the exam as seen. Returns false if the exam is not open
    /// or could not be stored.
    bool start(int arenaId);
    bool inChallenge() const { return load().arenaId != 0; }
    /// Null if no exam runs, or if the tables no longer have it or its stage.
    CookingArena* getCurrentArena();
    std::vector<Stuff> getCurrentStuffs() const { return getStuffs(load().stageId); }
    bool isReady() const { return checkIsReady(getCurrentStuffs()); }
    /// The time left, in seconds. Below 1 the time is up.
    int64_t getLeftTime() const;
    /// For the developers' tools.
    bool changeLeftTime(int seconds);

    /// Takes the dishes, rewards a first pass and ends the exam, in one transaction. Ignores the deadline,
    /// because the player handed in the dishes before the serving animation.
    Pass pass();
    /// Ends the exam without a result.
    bool finishChallenge();

  protected:
    struct Challenge {
        int arenaId = 0;  // 0 if no exam is running
        int stageId = 0;  // kept after the exam, so that the next one can avoid it
        int64_t deadline = 0;
    };

    explicit ChefExams(std::string stages) : stageTable(std::move(stages)) {}
    ~ChefExams() = default;

    /// All exams, open or not.
    virtual std::vector<CookingArena*> all() = 0;
    virtual Challenge load() const = 0;
    /// Called inside a transaction.
    virtual void store(const Challenge& challenge) = 0;
    /// Called with "start" when an exam has started and with "clear" after its first pass. A subclass can
    /// report these steps to analytics.
    virtual void report(const char* /*step*/, int /*arenaId*/) const {}

  private:
    void reduceCurrentStuffs() const;

    const std::string stageTable;
};

}  // namespace dov
