/*
 * Steps of a load; failure and release lead back to Waiting.
 */
namespace QTK;

public enum ResState { Waiting, Loading, Ready }
