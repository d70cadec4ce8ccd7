#pragma once

#include "cloud/database/Transaction.h"

// The records that the games' BI clients post.
namespace Cloud
{
struct Report
{
    std::string IdHash;
    std::string Text;
};

// Reads one record or an array, compressed or plain. Refuses as a bad request whatever can never succeed. countUnpacked
// gets the number of unpacked bytes, even when unpacking fails.
std::vector<Report> ReadReports(const std::string& body, const std::function<void(size_t)>& countUnpacked);
// Returns how many of the reports are new.
int StoreReports(Transaction& transaction, const std::vector<Report>& reports);
// In the order of their arrival.
void ForEachReport(Transaction& transaction, const std::function<void(const std::string& record)>& visit);
// Deletes reports after 30 days, and the oldest ones beyond a million or 1 GB.
void ForgetOldReports(const Transact& transact);
}
