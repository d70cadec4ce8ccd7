#pragma once

#include "engine/app/ForeignScreen.h"

#include <string>
#include <vector>

// For developers: what the local mediation holds, line by line.
class MediationDebugger : public ForeignScreen
{
public:
    explicit MediationDebugger(std::vector<std::string> lines) : _lines(std::move(lines)) {}

    void Build(Node& root) override;

private:
    std::vector<std::string> _lines;
};
